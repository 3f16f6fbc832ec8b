namespace Brannock.AssetBundles;

[Flags]
public enum CacheFlags
{
    None = 0,
    IsLocalized = 1,

    /// <summary>New downloads go here.</summary>
    IsDefault = 2,
}
