using Newtonsoft.Json;

namespace Requests.Http;

public sealed class ProfileUpdateNameReceiveData
{
    /// <summary>What is left after the price of the name.</summary>
    [JsonProperty("crystal")]
    public CrystalEntry? Crystal;

    public sealed class CrystalEntry
    {
        [JsonProperty("toll_amount")]
        public int TollAmount;

        [JsonProperty("free_amount")]
        public int FreeAmount;
    }
}
