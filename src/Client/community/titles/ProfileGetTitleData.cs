/*
 * Takes the server's answer about titles in its JSON form and turns the entries into the TitleData
 * objects that the title dialogs work with. Usings tells which title stands at which position,
 * Titles lists what there is.
 */
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>All titles, and those that the player wears.</summary>
public sealed class ProfileGetTitleData
{
    [JsonProperty("using")]
    public UsingEntry[]? Usings;

    [JsonProperty("titles")]
    public TitleDataEntry[]? Titles;

    /// <summary>
    /// Built at the first read and then kept, so later changes to Titles do not show here. Without
    /// Titles the list is empty, not null.
    /// </summary>
    [JsonIgnore]
    public List<TitleData> TitleDatas => field ??= [.. (Titles ?? []).Select(entry => new TitleData
    {
        TitleId = entry.TitleId, Title = entry.Title, TitleType = entry.TitleType, getFlg = entry.IsGet, HowTo = entry.HowTo,
    })];

    public sealed class UsingEntry
    {
        [JsonProperty("title_id")]
        public int TitleId;

        /// <summary>From 1 for the first word to 3 for the last.</summary>
        [JsonProperty("position")]
        public int Position;
    }

    public sealed class TitleDataEntry
    {
        [JsonProperty("title_id")]
        public int TitleId;

        [JsonProperty("title")]
        public string? Title;

        [JsonProperty("title_type")]
        public TitleType TitleType;

        [JsonProperty("is_get")]
        public bool IsGet;

        [JsonProperty("how_to")]
        public string? HowTo;
    }
}
