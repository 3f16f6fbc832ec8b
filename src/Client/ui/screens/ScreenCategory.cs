using Brannock.Resource;
using Engine;

namespace Brannock.ScreenManagement;

/// <summary>A named group of screens: their templates, or the names under which bundles hold them.</summary>
[Fill]
public class ScreenCategory
{
    public ScreenCategory()
    {
    }

    public ScreenCategory(string name) => Name = name;

    public string Name { get; set; } = "";

    /// <summary>Whether the bundles of the screens are loaded before the manager opens its first screen.</summary>
    public bool IsPreloadBundles { get; set; } = true;

    public List<ScreenBase> Screens { get; set; } = [];

    /// <summary>The screens by name alone, for a manager that has them from bundles.</summary>
    public List<ResourceRef> ScreenRefs { get; set; } = [];

    public int Count => Screens.Count > 0 ? Screens.Count : ScreenRefs.Count;

    /// <summary>The names of the screens for a manager of that source.</summary>
    public string[]? AllScreenNames(ScreenManagerSource source) => source switch
    {
        ScreenManagerSource.Default => [.. Screens.Select(screen => screen.Name)],
        ScreenManagerSource.Bundles => [.. ScreenRefs.Select(screen => screen.Name)],
        _ => null,
    };
}
