namespace Engine;

/// <summary>Has assets that texts name; see <see cref="Localization.FindAsset"/>.</summary>
public interface ITermAssets
{
    /// <summary>Null where it has none of this name and type.</summary>
    object? LoadFromBundle(string path, Type assetType);
}
