using Brannock.Utility;
using Engine;

namespace Brannock.Module.Analytics;

/// <summary>Notes what players do, with parameters that are collected first. There is no service behind it: the events go to the log.</summary>
public sealed class AttributionManager : Component
{
    private static readonly SoleInstance<AttributionManager> instance = new("[AttributionManager]: Mutliple instances detected!");

    public static AttributionManager? Instance => instance.Current;

    /// <summary>The parameters of the next event.</summary>
    public Dictionary<string, string> TrackData { get; private set; } = [];

    /// <summary>Adds a parameter to the next event; a name that is there already gets the new value.</summary>
    public void SetTrackData(string key, string value) => TrackData[key] = value;

    public void SendTrackRichEvent(string eventName)
    {
        Log.Info($"[AttributionManager]: {eventName} {string.Join(", ", TrackData.Select(pair => $"{pair.Key}={pair.Value}"))}");
        TrackData = [];
    }

    /// <summary>Sends the event of a kind; with none the parameters wait for a later one.</summary>
    public void SendTrackRichEvent(AttributionEventType type)
    {
        if (type == AttributionEventType.DUMMY)
            SendTrackRichEvent("event_dummy");
    }

    protected override void OnCreated() => instance.TryBecome(this);
}
