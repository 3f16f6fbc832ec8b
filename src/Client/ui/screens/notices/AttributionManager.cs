using Brannock.Utility;
using Engine;

namespace Brannock.Module.Analytics;

/// <summary>Notes what players do, with parameters that are collected first. There is no service behind it: the events go to the log.</summary>
public sealed class AttributionManager : Component
{
    private static readonly SoleInstance<AttributionManager> instance = new("[AttributionManager]: Mutliple instances detected!");

    public static AttributionManager? Instance => instance.Current;

    private string attributionId = "";

    /// <summary>The parameters of the next event.</summary>
    public Dictionary<string, string> TrackData { get; private set; } = [];

    /// <summary>Begins a record of this run.</summary>
    public void Initialize()
    {
        attributionId = Guid.NewGuid().ToString("N");
        Log.Info($"[AttributionManager]: {AppVersion.ApplicationId} {attributionId}");
    }

    /// <summary>Tells this run's events from those of others. It is made anew each time, so it says nothing about the player.</summary>
    public string GetAttributionId() => attributionId;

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

    protected override void OnCreated()
    {
        if (instance.TryBecome(this))
            Initialize();
    }
}
