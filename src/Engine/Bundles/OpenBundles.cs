using System.Collections.Immutable;

namespace Engine;

/// <summary>The bundles that a stage has open, for what refers across them. May be used from any thread.</summary>
internal sealed class OpenBundles
{
    private ImmutableArray<Bundle> bundles = [];

    public ImmutableArray<Bundle> List => bundles;

    public void Add(Bundle bundle) => ImmutableInterlocked.Update(ref bundles, list => list.Add(bundle));

    public void Remove(Bundle bundle) => ImmutableInterlocked.Update(ref bundles, list => list.Remove(bundle));
}
