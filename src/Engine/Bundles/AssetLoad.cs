namespace Engine;

/// <summary>Assets that are being loaded beside the frame; a task can wait for them.</summary>
public sealed class AssetLoad : IWait
{
    /// <summary>How long scene objects may be made in one frame before the rest waits for the next.</summary>
    private static readonly TimeSpan frameShare = TimeSpan.FromMilliseconds(4);

    private readonly Arrivals arrivals = Stage.Current.Service<Arrivals>();
    private readonly TimeProvider time = Stage.Current.Clock.Provider;
    private readonly Type type;
    private readonly BundleAsset[] wanted;
    private readonly List<object> assets = [];
    private int next;

    internal AssetLoad(Type type, IEnumerable<BundleAsset> candidates)
    {
        this.type = type;
        wanted = [.. candidates.Where(asset => asset.Loader.Makes(type))];
        Background.Run(Decode, _ => Take());
    }

    /// <summary>Raised once, on the main thread, whether or not anything was found.</summary>
    public event Action<AssetLoad>? Completed;

    public bool IsDone { get; private set; }

    public bool KeepWaiting => !IsDone;

    /// <summary>All that was found; empty until the load is done.</summary>
    public IReadOnlyList<object> Assets => IsDone ? assets : [];

    /// <summary>The first asset, or null when there is none.</summary>
    public object? Asset => IsDone && assets.Count > 0 ? assets[0] : null;

    /// <summary>Loads all that can be loaded here, so that scene objects find their pictures ready.</summary>
    private bool Decode()
    {
        var seen = new HashSet<BundleAsset>();
        var inOrder = new List<BundleAsset>();
        foreach (var asset in wanted)
            Gather(asset, seen, inOrder);

        // What has no parts waits for nothing. Most of it is pictures, which take the longest.
        Parallel.ForEach(inOrder.Where(asset => !asset.Parts.Any()), asset => asset.Get());
        foreach (var asset in inOrder)
            asset.Get();
        return true;
    }

    /// <summary>Finds what can be loaded beside the frame, parts before what they belong to.</summary>
    private static void Gather(BundleAsset asset, HashSet<BundleAsset> seen, List<BundleAsset> inOrder)
    {
        if (!seen.Add(asset))
            return;
        foreach (var part in asset.Parts)
            Gather(part, seen, inOrder);
        if (!asset.Loader.NeedsMainThread)
            inOrder.Add(asset);
    }

    private void Take()
    {
        var start = time.GetTimestamp();
        while (next < wanted.Length)
        {
            if (wanted[next++].Get() is { } asset && type.IsInstanceOfType(asset))
                assets.Add(asset);
            if (time.GetElapsedTime(start) < frameShare)
                continue;
            arrivals.Post(Take);
            return;
        }

        IsDone = true;
        Completed?.Invoke(this);
    }
}
