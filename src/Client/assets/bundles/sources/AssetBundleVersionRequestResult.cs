namespace Brannock.AssetBundles;

/// <param name="Url">The address of the host that has the bundles.</param>
/// <param name="Version">The newest version of the bundles.</param>
/// <param name="IsError">Whether nobody could tell.</param>
public sealed record AssetBundleVersionRequestResult(string Url, int Version, bool IsError);
