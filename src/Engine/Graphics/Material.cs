using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Engine;

/// <summary>
/// A way of drawing: a small program with named values. Materials are compared by identity; null means the default look.
/// Programs and the values they know: "default", "additive", "glow", "grayscale" (amount, brightness), "fade" (_SpriteFade),
/// "hologram" (firstTint, secondTint, thirdTint, strength, bandWidth, speed, shineThrough, corner, and a texture mask), "hue" (_ColorHSV_Hue_1),
/// "outline" (lineColor, lineWidth), "scroll" (offset, speed).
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

    public string Name { get; }

    [Fill]
    public string Program { get; private set; }

    /// <summary>Is shown in place of the thing's own picture, which must be a whole texture or none.</summary>
    [Fill]
    public Texture? Picture { get; set; }

    [Fill]
    public MaterialValues Values { get; private set; } = new();

    /// <summary>A second material with the same program, picture and values.</summary>
    public Material Clone(string newName)
    {
        var clone = new Material(newName, Program) { Picture = Picture };
        clone.Values.TakeFrom(Values);
        return clone;
    }
}

/// <summary>Named values for a program. A graphic can hold some of its own, which go before its material's. As text: "strength 0.5, firstTint #ffd060".</summary>
public sealed class MaterialValues : IParsable<MaterialValues>
{
    private readonly Dictionary<string, Vector4> numbers = [];
    private readonly Dictionary<string, Texture> textures = [];

    /// <summary>Counts up with every change.</summary>
    public int Version { get; private set; }

    internal Dictionary<string, Vector4> Numbers => numbers;

    internal Dictionary<string, Texture> Textures => textures;

    public static MaterialValues Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var values) ? values : throw new FormatException($"\"{s}\" is no list of names with numbers or a colour each.");

    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, [NotNullWhen(true)] out MaterialValues? result)
    {
        result = new MaterialValues();
        foreach (var entry in (s ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var name, .. var words])
                continue;
            if (words is [var word] && Color.TryParse(word, out var color))
            {
                result.Set(name, color);
                continue;
            }

            var numbers = new float[4];
            if (words.Length is < 1 or > 4 || !words.Index().All(item => float.TryParse(item.Item, provider, out numbers[item.Index])))
            {
                result = null;
                return false;
            }

            result.Set(name, new Vector4(numbers));
        }

        return true;
    }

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
