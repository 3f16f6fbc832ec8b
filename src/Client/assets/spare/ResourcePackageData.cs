using Engine;

namespace Brannock.Resource;

/// <summary>A package that is an asset of its own.</summary>
[Fill]
public sealed class ResourcePackageData : CustomResourcePackage
{
    public bool KeepLoaded { get; set; }

    public ResourceRef? GetResourceRef(string assetName) =>
        Groups.SelectMany(group => group.Resources).FirstOrDefault(resource => resource.Name == assetName);
}
