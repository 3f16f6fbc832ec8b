namespace Engine;

/// <summary>What fills its object's rectangle on a canvas: a picture, a text, or nothing that only takes touches.</summary>
public abstract class Graphic : Component
{
    private Color color = Color.White;
    private Material? material;

    [Fill]
    public Color Color
    {
        get => color;
        set
        {
            if (!IsDestroyed)
                color = value;
        }
    }

    /// <summary>What a control lays over the colour to show its state.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>How it is drawn; null for the default look.</summary>
    [Fill]
    public Material? Material
    {
        get => material;
        set
        {
            if (!IsDestroyed)
                material = value;
        }
    }

    /// <summary>Values of its own for the material's program, which go before the material's.</summary>
    [Fill]
    public MaterialValues? MaterialValues { get; set; }

    /// <summary>Whether the pointer can hit it; what lies behind is then out of reach.</summary>
    [Fill]
    public bool TakesTouches { get; set; } = true;

    /// <summary>What it may draw on, in its own coordinates: it is left out where none of that is seen.</summary>
    protected internal virtual Rect DrawnArea => Transform.Rect;

    /// <summary>The colour to draw with.</summary>
    protected Color ShownColor => color * Tint;

    /// <summary>Adds what is seen, in world coordinates.</summary>
    /// <param name="list">Takes the quads.</param>
    /// <param name="opacity">The opacity of the groups above, from 0 to 1.</param>
    protected internal abstract void Draw(DrawList list, float opacity);

    /// <summary>Says that the wanted size may have changed.</summary>
    protected void MarkLayout() => SceneObject?.Stage?.MarkLayout(SceneObject);
}
