using Engine;

namespace Brannock.Resource;

/// <summary>Assets that are loaded together.</summary>
[Fill]
public sealed class ResourceGroup
{
    public string Name { get; set; } = "";

    /// <summary>Whether the assets themselves are loaded too, not only their bundles.</summary>
    public bool IsPreload { get; set; }

    public List<ResourceRef> Resources { get; set; } = [];
}
