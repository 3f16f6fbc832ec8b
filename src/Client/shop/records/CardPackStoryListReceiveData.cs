/*
 * Holds the story details of one card pack, as read from a JSON reply.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed class CardPackStoryListReceiveData
{
    /// <summary>
    /// Required.Always makes deserializing fail when card_pack is missing or null, so the empty
    /// initial object never stands in for it.
    /// </summary>
    [JsonProperty("card_pack", Required = Required.Always)]
    public CardPack cardPack = new();

    public sealed class CardPack
    {
        [JsonProperty("chapter_id")]
        public int ChapterId;

        [JsonProperty("chapter_name")]
        public string? ChapterName;

        [JsonProperty("description")]
        public string? Description;

        [JsonProperty("story_banner_url")]
        public string? StoryBannerUrl;

        [JsonProperty("story_image_card_id")]
        public int? StoryImageCardId;
    }
}
