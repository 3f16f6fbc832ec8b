/*
 * Carries the id of the chosen plate.
 */
using Newtonsoft.Json;

public sealed class ProfileUpdatePlateSendData
{
    [JsonProperty("plate_id")]
    public int PlateId;
}
