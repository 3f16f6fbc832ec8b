using System.Collections.Immutable;

namespace Engine;

/// <summary>The bundles that a stage has open, for what refers across them. The list may be read on any thread.</summary>
internal sealed class OpenBundles
{
    private ImmutableArray<Bundle> bundles = [];

    public OpenBundles(Stage stage) => _ = stage;

    public ImmutableArray<Bundle> List => bundles;

    public void Add(Bundle bundle) => bundles = bundles.Add(bundle);

    public void Remove(Bundle bundle) => bundles = bundles.Remove(bundle);
}
