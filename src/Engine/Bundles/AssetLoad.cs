using System.Diagnostics;

namespace Engine;

/// <summary>Assets that are being loaded beside the frame; a task can wait for them.</summary>
public sealed class AssetLoad : IWait
{
    /// <summary>How long scene objects may be made in one frame before the rest waits for the next.</summary>
    private static readonly TimeSpan FrameShare = TimeSpan.FromMilliseconds(4);

    private readonly Arrivals arrivals = Stage.Current.Service<Arrivals>();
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

    private bool Decode()
    {
        var seen = new HashSet<BundleAsset>();
        foreach (var asset in wanted)
            Decode(asset, seen);
        return true;
    }

    /// <summary>Loads all that can be loaded here, so that scene objects find their pictures ready.</summary>
    private static void Decode(BundleAsset asset, HashSet<BundleAsset> seen)
    {
        if (!seen.Add(asset))
            return;
        foreach (var part in asset.Parts)
            Decode(part, seen);
        if (!asset.Loader.NeedsMainThread)
            asset.Get();
    }

    private void Take()
    {
        var start = Stopwatch.GetTimestamp();
        while (next < wanted.Length)
        {
            if (wanted[next++].Get() is { } asset && type.IsInstanceOfType(asset))
                assets.Add(asset);
            if (Stopwatch.GetElapsedTime(start) < FrameShare)
                continue;
            arrivals.Post(Take);
            return;
        }

        IsDone = true;
        Completed?.Invoke(this);
    }
}
