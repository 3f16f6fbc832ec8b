/*
 * Gives requests and replies the same two JSON properties for a key.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public abstract class LinkageInfoJsonData
{
    [JsonProperty("linkage_id")]
    public string LinkageId = "";

    [JsonProperty("linkage_password")]
    public string LinkagePassowrd = "";
}
