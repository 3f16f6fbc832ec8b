/*
 * Request body that joins a transfer key with the platform number and a description of the device.
 */
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>Moves an account to this device.</summary>
public sealed class DataLinkageSendData(string linkageId, string linkagePassowrd, int os, string deviceInfo)
{
    [JsonProperty("linkage_id")]
    public string LinkageId = linkageId;

    /// <summary>
    /// The attribute sets the name in the JSON, so the member's spelling never reaches the server.
    /// </summary>
    [JsonProperty("linkage_password")]
    public string LinkagePassowrd = linkagePassowrd;

    /// <summary>See <see cref="PlatformUtility.GetPlatformId"/>.</summary>
    [JsonProperty("os")]
    public int Os = os;

    [JsonProperty("device_info")]
    public string DeviceInfo = deviceInfo;
}
