namespace Engine;

/// <summary>A thing of the 3D view with a colour and a way of drawing.</summary>
public abstract class Drawn3D : Drawn
{
    /// <summary>The tint.</summary>
    [Fill]
    public Color Color { get; set; } = Color.White;

    /// <summary>How it is drawn; null for the default look.</summary>
    [Fill]
    public Material? Material { get; set; }

    /// <summary>Values of its own for the material's program, which go before the material's.</summary>
    [Fill]
    public MaterialValues? MaterialValues { get; set; }
}
