using Newtonsoft.Json;

public sealed class AssetBundleVerstionReceiveData
{
    [JsonProperty("assetbundle")]
    public AssetBundleData? AssetBundle { get; set; }

    public sealed class AssetBundleData
    {
        /// <summary>The address of the host that has the bundles.</summary>
        [JsonProperty("url")]
        public string Url { get; set; } = "";

        [JsonProperty("version")]
        public int Version { get; set; }
    }
}
