using System.Numerics;

namespace Engine;

/// <summary>
/// A way of drawing: a small program with named values. Materials are compared by identity; null means the default look.
/// Programs and the values they know: "default", "additive", "glow", "grayscale" (amount, brightness), "fade" (_SpriteFade),
/// "hologram" (firstTint, secondTint, thirdTint, strength, bandWidth, speed, and a texture mask), "hue" (_ColorHSV_Hue_1), "outline" (lineColor, lineWidth),
/// "scroll" (offset, speed).
/// </summary>
public sealed class Material(string name, string program) : EngineObject
{
    /// <summary>Adds light to what lies behind.</summary>
    public static readonly Material Additive = new("additive", "additive");

    /// <summary>Makes a soft round light of a thing that has no picture.</summary>
    public static readonly Material Glow = new("glow", "glow");

    public string Name { get; } = name;

    public string Program { get; } = program;

    public MaterialValues Values { get; } = new();

    /// <summary>A second material with the same program and values.</summary>
    public Material Clone(string newName)
    {
        var clone = new Material(newName, Program);
        clone.Values.TakeFrom(Values);
        return clone;
    }
}

/// <summary>Named values for a program. A graphic can hold some of its own, which go before its material's.</summary>
public sealed class MaterialValues
{
    private readonly Dictionary<string, Vector4> numbers = [];
    private readonly Dictionary<string, Texture> textures = [];

    /// <summary>Counts up with every change.</summary>
    public int Version { get; private set; }

    internal Dictionary<string, Vector4> Numbers => numbers;

    internal Dictionary<string, Texture> Textures => textures;

    public void Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));

    public void Set(string name, Color value) => Set(name, new Vector4(value.R, value.G, value.B, value.A));

    public void Set(string name, Vector4 value)
    {
        if (numbers.TryGetValue(name, out var old) && old == value)
            return;
        numbers[name] = value;
        Version++;
    }

    public void Set(string name, Texture texture)
    {
        textures[name] = texture;
        Version++;
    }

    public Vector4 Get(string name) => numbers.GetValueOrDefault(name);

    public float GetFloat(string name) => Get(name).X;

    internal void TakeFrom(MaterialValues other)
    {
        foreach (var (name, value) in other.numbers)
            numbers[name] = value;
        foreach (var (name, texture) in other.textures)
            textures[name] = texture;
        Version++;
    }
}
