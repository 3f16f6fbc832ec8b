/*
 * While enabled, it stands at the head of Localization.AssetSources and passes font and text style
 * lookups on to FontManager; the type must match exactly, and any other gives null.
 */
using Engine;

/// <summary>Lets terms name the game's fonts; see <see cref="Localization.FindAsset"/>.</summary>
public sealed class FontResourceManager : Component, ITermAssets
{
    public object? LoadFromBundle(string path, Type assetType) =>
        assetType == typeof(FontAsset) ? FontManager.GetFontByName(path)
        : assetType == typeof(TextStyle) ? FontManager.GetFontMaterialByName(path)
        : null;

    protected override void OnEnabled() => Localization.AssetSources.Insert(0, this);

    protected override void OnDisabled() => Localization.AssetSources.Remove(this);
}
