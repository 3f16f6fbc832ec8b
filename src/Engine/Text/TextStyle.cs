using System.Numerics;

namespace Engine;

/// <summary>An outline and a shadow that texts share. Widths and offsets are parts of the font size, so a style looks the same at every size.</summary>
public sealed class TextStyle : EngineObject
{
    [Fill]
    public string Name { get; private set; } = "";

    [Fill]
    public Color OutlineColor { get; private set; } = Color.Black;

    /// <summary>How far the outline reaches beyond the letters; 0 for none.</summary>
    [Fill]
    public float OutlineWidth { get; private set; }

    [Fill]
    public Color ShadowColor { get; private set; } = Color.Clear;

    /// <summary>Where the shadow falls; y points up.</summary>
    [Fill]
    public Vector2 ShadowOffset { get; private set; } = new(0.04f, -0.06f);
}
