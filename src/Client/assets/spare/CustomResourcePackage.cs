using Engine;

namespace Brannock.Resource;

/// <summary>Groups of assets that belong together.</summary>
[Fill]
public class CustomResourcePackage
{
    public string BundleSourceName { get; set; } = "Default";

    public bool PreloadAssets { get; set; }

    public List<ResourceGroup> Groups { get; set; } = [];

    public static string MakePath(string groupName, string assetName) => $"{groupName}/{assetName}";

    public ResourceGroup? GetGroup(string name) => Groups.Find(group => group.Name == name);

    /// <summary>The first group that has an asset; empty when none does.</summary>
    public string GetGroupNameFromAssetName(string assetName) =>
        Groups.Find(group => group.Resources.Exists(resource => resource.Name == assetName))?.Name ?? "";
}
