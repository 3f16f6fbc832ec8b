/*
 * A card set read by id and name, with each list of card ids held as one string, not an array.
 */
using Newtonsoft.Json;

public sealed class UserCardSet
{
    [JsonProperty("card_set_id")]
    public int CardSetId;

    [JsonProperty("card_set_name")]
    public string? CardSetName;

    [JsonProperty("generate_unit_card_id_list")]
    public string? GenerateMainCardIdList;

    [JsonProperty("generate_shield_card_id_list")]
    public string? GenerateShieldCardIdList;
}
