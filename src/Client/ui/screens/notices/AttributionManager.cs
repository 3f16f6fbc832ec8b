using Engine;

namespace Brannock.Module.Analytics;

/// <summary>Reports what players do, with parameters that are collected first.</summary>
public sealed class AttributionManager : Component
{
    private readonly Dictionary<string, string> parameters = [];

    public static AttributionManager? Instance { get; private set; }

    public void SetTrackData(string key, string value) => parameters[key] = value;

    public void SendTrackRichEvent(string eventName)
    {
        Log.Info($"{eventName}: {string.Join(", ", parameters)}");
        parameters.Clear();
    }

    protected override void OnCreated() => Instance ??= this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }
}
