namespace Brannock.Resource;

/// <summary>A named choice of assets, as the managers of sounds and effects keep them.</summary>
public abstract class ResourceCategoryBase
{
    /// <summary>The name under which the category stands in a list.</summary>
    public string ElementName => GetName();

    public bool IsPreload { get; set; }

    protected abstract string GetName();

    public abstract List<ResourceRef> GetResourceRefs();
}
