namespace Engine;

/// <summary>
/// A way of drawing: a small program with named values. Materials are compared by identity; null means the default look.
/// Programs and the values they know: "default", "additive", "glow", "grayscale" (amount, brightness), "fade" (_SpriteFade),
/// "haze" (color, begin, end, and a camera's texture depths), "hologram" (firstTint, secondTint, thirdTint, strength, bandWidth, speed, shineThrough, corner,
/// sparesMiddle, and a texture mask), "hue" (_ColorHSV_Hue_1), "outline" (lineColor, lineWidth), "scroll" (offset, speed).
/// </summary>
public sealed class Material : EngineObject
{
    /// <summary>Adds light to what lies behind.</summary>
    public static readonly Material Additive = new("additive", "additive");

    /// <summary>Makes a soft round light of a thing that has no picture.</summary>
    public static readonly Material Glow = new("glow", "glow");

    public Material(string name, string program)
    {
        Name = name;
        Program = program;
    }

    /// <summary>For templates.</summary>
    private Material()
        : this("", "default")
    {
    }

    [Fill]
    public string Name { get; private set; }

    [Fill]
    public string Program { get; private set; }

    /// <summary>Is shown in place of the thing's own picture, which must be a whole texture or none.</summary>
    [Fill]
    public Texture? Picture { get; set; }

    [Fill]
    public MaterialValues Values { get; private set; } = new();
}
