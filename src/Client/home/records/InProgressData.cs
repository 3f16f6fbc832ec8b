using System.Globalization;
using Newtonsoft.Json;

/// <summary>A treasure box that is being unlocked.</summary>
public sealed class InProgressData
{
    [JsonProperty("slot_no")]
    public int SlotNo;

    [JsonProperty("put_at")]
    public string? strPutAt;

    [JsonProperty("master")]
    public TreasureBoxMasterData? Master;

    /// <summary>When it was put into its slot; long ago where nothing is known.</summary>
    [JsonIgnore]
    public DateTime PutAt
    {
        get => ServerTime.Parse(strPutAt) ?? DateTime.MinValue;
        set => strPutAt = value.ToString("O", CultureInfo.InvariantCulture);
    }

    [JsonIgnore]
    public DateTime UnlockAt => PutAt.AddMinutes(Master?.OpenMinutes ?? 0);

    [JsonIgnore]
    public TimeSpan LeftSpan => UnlockAt > GameEngine.TimestampTimer.Now ? UnlockAt - GameEngine.TimestampTimer.Now : TimeSpan.Zero;

    [JsonIgnore]
    public bool isUnlocked => LeftSpan == TimeSpan.Zero;
}
