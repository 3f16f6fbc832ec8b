using System.Collections.Concurrent;

namespace Engine;

/// <summary>The loaders of all asset kinds.</summary>
public static class AssetLoaders
{
    private static readonly ConcurrentDictionary<string, IAssetLoader> Loaders = new();

    static AssetLoaders()
    {
        Register(new TextAssetLoader());
        Register(new SpriteLoader());
        Register(new TemplateAssetLoader(TemplateKind.Object));
        Register(new TemplateAssetLoader(TemplateKind.Scene));
        Register(new TemplateAssetLoader(TemplateKind.Data));
    }

    /// <summary>Adds a kind, or replaces its loader. Bundles that are open already keep the old one.</summary>
    public static void Register(IAssetLoader loader) => Loaders[loader.Kind] = loader;

    public static IAssetLoader? Find(string kind) => Loaders.GetValueOrDefault(kind);

    /// <exception cref="NotSupportedException">No kind makes this type.</exception>
    public static IAssetLoader For(Type type) =>
        Loaders.Values.FirstOrDefault(loader => loader.AssetType == type) ?? throw new NotSupportedException($"No asset kind makes a {type.Name}.");

    internal static bool HasKindFor(Type type) => Loaders.Values.Any(loader => loader.AssetType == type);
}
