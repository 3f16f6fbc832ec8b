using System.Numerics;

namespace Engine;

/// <summary>
/// An outline and a shadow that texts share. Widths and offsets are parts of the font size, so a style looks the same at every size.
/// A change shows at once in every text that uses the style.
/// </summary>
public sealed class TextStyle : EngineObject
{
    private Color outlineColor = Color.Black;
    private float outlineWidth;
    private Color shadowColor = Color.Clear;
    private Vector2 shadowOffset = new(0.04f, -0.06f);

    [Fill]
    public string Name { get; set; } = "";

    [Fill]
    public Color OutlineColor
    {
        get => outlineColor;
        set => Change(ref outlineColor, value);
    }

    /// <summary>How far the outline reaches beyond the letters; 0 for none.</summary>
    [Fill]
    public float OutlineWidth
    {
        get => outlineWidth;
        set => Change(ref outlineWidth, value);
    }

    [Fill]
    public Color ShadowColor
    {
        get => shadowColor;
        set => Change(ref shadowColor, value);
    }

    /// <summary>Where the shadow falls; y points up.</summary>
    [Fill]
    public Vector2 ShadowOffset
    {
        get => shadowOffset;
        set => Change(ref shadowOffset, value);
    }

    /// <summary>Counts up with every change.</summary>
    internal int Version { get; private set; }

    private void Change<T>(ref T field, T value)
    {
        field = value;
        Version++;
    }
}
