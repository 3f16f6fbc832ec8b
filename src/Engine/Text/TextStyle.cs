using System.Numerics;

namespace Engine;

/// <summary>
/// An outline and a shadow that texts share. Widths and offsets are parts of the font size, so a style looks the same at every size.
/// A change shows at once in every text that uses the style.
/// </summary>
public sealed class TextStyle : EngineObject
{
    [Fill]
    public string Name { get; set; } = "";

    [Fill]
    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>How far the outline reaches beyond the letters; 0 for none.</summary>
    [Fill]
    public float OutlineWidth { get; set; }

    [Fill]
    public Color ShadowColor { get; set; } = Color.Clear;

    /// <summary>Where the shadow falls; y points up.</summary>
    [Fill]
    public Vector2 ShadowOffset { get; set; } = new(0.04f, -0.06f);
}
