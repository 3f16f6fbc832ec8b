using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Brannock.Resource;

/// <summary>Names an asset, wherever it lies. Templates write it as the asset's name.</summary>
[Fill]
public sealed class ResourceRef : IParsable<ResourceRef>
{
    /// <summary>The asset's exact name.</summary>
    public string Name { get; set; } = "";

    /// <summary>The key under which <see cref="ResourceDatabase"/> knows the asset; see <see cref="HashOf"/>.</summary>
    public string Hash { get; set; } = "";

    public bool IsEmpty => string.IsNullOrEmpty(Hash);

    /// <summary>The key of an asset: names are unique among all that are asked for in this way.</summary>
    public static string HashOf(string assetName) => Hash128.Of(assetName).ToString();

    public static ResourceRef Parse(string s, IFormatProvider? provider) => new() { Name = s, Hash = HashOf(s) };

    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, [MaybeNullWhen(false)] out ResourceRef result)
    {
        result = s is null ? null : Parse(s, provider);
        return result is not null;
    }
}
