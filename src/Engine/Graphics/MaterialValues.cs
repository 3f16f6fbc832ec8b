/*
 * Keeps a program's named values in two dictionaries, numbers and colours as four floats in one,
 * textures in the other, so a name may stand in both. Parsing fills only the numbers, through the
 * same Set methods that code calls, where a repeated name replaces the earlier value. Clone copies
 * both dictionaries but shares the textures.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Engine;

/// <summary>Named values for a program. A graphic can hold some of its own, which go before its material's. As text: "strength 0.5, firstTint #ffd060".</summary>
public sealed class MaterialValues : IParsable<MaterialValues>, ICloneable
{
    internal Dictionary<string, Vector4> Numbers { get; private init; } = [];

    internal Dictionary<string, Texture> Textures { get; private init; } = [];

    public static MaterialValues Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var values) ? values : throw new FormatException($"\"{s}\" is no list of names with numbers or a colour each.");

    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, [NotNullWhen(true)] out MaterialValues? result)
    {
        // Null or empty text gives an empty set and succeeds.
        result = new MaterialValues();
        foreach (var entry in (s ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var name, .. var words])
                continue;
            // A colour is tried first, so a single word is read as a number only if it is no
            // colour.
            if (words is [var word] && Color.TryParse(word, out var color))
            {
                result.Set(name, color);
                continue;
            }

            var numbers = new float[4];
            // The count is checked first, so the index stays within the four floats; "offset 1 2"
            // gives (1, 2, 0, 0), and a name alone fails the whole text.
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

    public void Set(string name, Vector4 value) => Numbers[name] = value;

    public void Set(string name, Texture texture) => Textures[name] = texture;

    /// <summary>The same values, which from now on change on their own.</summary>
    public object Clone() => new MaterialValues { Numbers = new(Numbers), Textures = new(Textures) };
}
