/*
 * Holds the server's JSON answer about missions: a list for each kind, the missions just rewarded,
 * and the player's holdings. Newtonsoft.Json fills the public fields by the names in their
 * attributes, so those names must match the answer. The kinds build on each other: DailyMission
 * adds the player's own state to ReceivedMission, while TotalMission and EventMission add only a
 * type, so MissionItem.SetMissionData can take any of the three.
 */
using Game.Items;
using Newtonsoft.Json;
using Requests.Http;

/// <summary>All of the player's missions, and those whose rewards have come with this very answer.</summary>
public sealed class MissionIndexData
{
    [JsonProperty("received_missions")]
    public ReceivedMission[]? ReceivedMissions;

    [JsonProperty("daily_missions")]
    public DailyMission[]? DailyMissions;

    [JsonProperty("total_missions")]
    public TotalMission[]? TotalMissions;

    [JsonProperty("event_missions")]
    public EventMission[]? EventMissions;

    [JsonProperty("holdings")]
    public HoldingsReceiveData? Holdings;

    public class ReceivedMission
    {
        [JsonProperty("mission_id")]
        public int MissionId;

        [JsonProperty("title")]
        public string? Title;

        [JsonProperty("description")]
        public string? Description;

        [JsonProperty("start_at")]
        public string? StartAt;

        /// <summary>With its offset. A mission without an end is not listed.</summary>
        [JsonProperty("end_at")]
        public string? EndAt;

        [JsonProperty("type")]
        public MissionType Type;

        /// <summary>
        /// Picks the board that MissionItem shows: the lucky one when true, otherwise the normal
        /// one.
        /// </summary>
        [JsonProperty("daily_lucky")]
        public bool DailyLucky;

        /// <summary>The progress that completes it.</summary>
        [JsonProperty("clear_count")]
        public int ClearCount;

        /// <summary>
        /// MissionItem shows just the first of these, and takes null like an empty array.
        /// </summary>
        [JsonProperty("rewards")]
        public Reward[]? Rewards;
    }

    public class DailyMission : ReceivedMission
    {
        /// <summary>
        /// Where this is null, MissionItem shows a progress of 0 and no clear stamp.
        /// </summary>
        [JsonProperty("user_data")]
        public UserData? UserData;
    }

    public sealed class TotalMission : DailyMission;

    public sealed class EventMission : DailyMission;

    public sealed class Reward : ItemData
    {
        [JsonProperty("message_id")]
        public int MessageId;
    }

    public sealed class UserData
    {
        [JsonProperty("progress")]
        public int Progress;

        [JsonProperty("status")]
        public MissionStatus Status;

        [JsonProperty("new")]
        public bool New;
    }
}
