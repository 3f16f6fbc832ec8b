using System.Collections.Concurrent;
using System.Text;

namespace Engine;

/// <summary>The loaders of all asset kinds.</summary>
public static class AssetLoaders
{
    private static readonly ConcurrentDictionary<string, IAssetLoader> loaders = new();

    static AssetLoaders()
    {
        Register(new FileLoader<TextAsset>(AssetKinds.Text, (name, file) => new TextAsset(name, file), text => text.IsDestroyed = true));
        Register(new FileLoader<Texture>(AssetKinds.Texture, PicturesAhead.Decode, texture => texture.Destroy()));
        Register(new FileLoader<SoundClip>(AssetKinds.Sound, SoundClip.Read, sound => sound.Destroy()));
        Register(new FileLoader<VideoClip>(AssetKinds.Video, VideoClip.Read, video => video.Destroy()));
        Register(new FileLoader<FontAsset>(AssetKinds.Font, ReadFont, font => font.IsDestroyed = true));
        Register(new SpriteLoader());
        Register(new AtlasLoader());
        Register(new TemplateAssetLoader(TemplateKind.Object));
        Register(new TemplateAssetLoader(TemplateKind.Scene));
        Register(new TemplateAssetLoader(TemplateKind.Data));
    }

    /// <summary>Adds a kind, or replaces its loader. Bundles that are open already keep the old one.</summary>
    public static void Register(IAssetLoader loader) => loaders[loader.Kind] = loader;

    public static IAssetLoader? Find(string kind) => loaders.GetValueOrDefault(kind);

    /// <exception cref="NotSupportedException">No kind makes this type.</exception>
    public static IAssetLoader For(Type type) =>
        loaders.Values.FirstOrDefault(loader => loader.AssetType == type) ?? throw new NotSupportedException($"No asset kind makes a {type.Name}.");

    internal static bool HasKindFor(Type type) => loaders.Values.Any(loader => loader.AssetType == type);

    /// <summary>A font is stored as the families of which it takes the first that the machine has.</summary>
    private static FontAsset ReadFont(string name, byte[] file) => new(name, Encoding.UTF8.GetString(file).Split('\n'));
}
