using Engine;
using Newtonsoft.Json;

namespace Game.Items;

/// <summary>Something that the player receives or owns.</summary>
public class ItemData
{
    [JsonProperty("type")]
    public RewardType Type;

    /// <summary>The row of the kind's own table; things that are only counted have none.</summary>
    [JsonProperty("master_id")]
    public int? MasterId;

    /// <summary>Where it is empty, the tables know the name.</summary>
    [JsonProperty("name")]
    public string? Name;

    [JsonProperty("num")]
    public int Num;

    /// <summary>The picture; where it is empty, the picture is named like <see cref="MasterId"/>.</summary>
    [JsonProperty("resource_id")]
    public string? ResourceId;

    [JsonIgnore]
    public Sprite? Sprite;

    /// <summary>The art of a card for a closer look.</summary>
    [JsonIgnore]
    public Sprite? CardSprite;
}
