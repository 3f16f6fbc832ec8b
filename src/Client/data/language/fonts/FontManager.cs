using Game.Const;
using System.Collections;
using Brannock.AssetBundles;
using Brannock.Utility;
using Engine;

/// <summary>Knows the game's fonts, and the outlines and shadows that texts have, by their names.</summary>
public sealed class FontManager : Component
{
    /// <summary>What parts the words of a name.</summary>
    private const string Separators = @" .\/-[]()";

    private static readonly SoleInstance<FontManager> instance = new("[FontManager]: 複数インスタンスを見つけました");

    private readonly Dictionary<string, TextStyle> cachedMaterials = [];
    private readonly Dictionary<string, FontAsset> cachedFonts = [];

    public bool IsInitialized { get; private set; }

    private static FontManager? Instance => instance.Current;

    /// <summary>A font of the game, else one that came with the program.</summary>
    public static FontAsset? GetFontByName(string fontName) => Instance is { } fonts ? Find(fonts.cachedFonts, fontName) : null;

    /// <inheritdoc cref="GetFontByName"/>
    public static TextStyle? GetFontMaterialByName(string materialName) => Instance is { } fonts ? Find(fonts.cachedMaterials, materialName) : null;

    /// <summary>The font that an outline or shadow was made for: its name is the font's, with more words behind.</summary>
    public static FontAsset? MaterialNameToFont(string materialName)
    {
        var name = materialName.AsSpan();
        while (true)
        {
            name = name.TrimEnd(Separators);
            if (name.Length < 2)
                return null;
            if (GetFontByName(name.ToString()) is { } font)
                return font;
            name = name[..(name.LastIndexOfAny(Separators) + 1)];
        }
    }

    /// <summary>Loads the game's fonts. It ends well in any case: without them texts have the program's own.</summary>
    public FontManagerInitializeRequest Initialize(LoadingProgress? progressQueue = null)
    {
        var request = new FontManagerInitializeRequest();
        StartTask(Load(request));
        return request;
    }

    protected override void OnCreated() => instance.TryBecome(this);

    private static T? Find<T>(Dictionary<string, T> cache, string name)
        where T : class
    {
        if (!cache.TryGetValue(name, out var found) && (found = Bundle.Find<T>(name)) is not null)
            cache.Add(name, found);
        return found;
    }

    private static IEnumerator LoadAll<T>(Dictionary<string, T> cache, Func<T, string> nameOf)
        where T : class
    {
        var request = AssetBundles.RequestAsset<T>(new BundleDownloadParameters(AssetBundleConst.Fonts.BundleName, BundleDownloadParameters.ALL_ASSETS));
        yield return request;
        if (request is null or { IsError: true })
        {
            Log.Error($"[FontManager]: フォントバンドルを読み込むできません：{AssetBundleConst.Fonts.BundleName}");
            yield break;
        }

        foreach (var asset in request.GetAssets<T>()!.OfType<T>())
        {
            if (!cache.TryAdd(nameOf(asset), asset))
                Log.Warning($"[FontManager]: There are several of the name {nameOf(asset)}.");
        }
    }

    private IEnumerator Load(FontManagerInitializeRequest request)
    {
        yield return LoadAll(cachedFonts, font => font.Name);
        yield return LoadAll(cachedMaterials, material => material.Name);
        request.SetStatus(true, false);
        IsInitialized = true;
    }

    public readonly record struct TermEntry(string TermName, string AssetName);
}
