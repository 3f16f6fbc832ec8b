/*
 * Adds version fields to the payload of JSON posts before they are sent. Initialize builds the
 * version object once, and until it has run OnBeforePostJson changes nothing.
 */
using Brannock.AssetBundles;
using Brannock.Network.Http;
using Newtonsoft.Json.Linq;

/// <summary>Tells the server with each call which program and which data are asking, and once where notifications reach the player.</summary>
public sealed class HttpGameVersionModule : HttpServerModuleBase
{
    private JObject? versionInfo;

    public override void Initialize(IHttpServer server) => versionInfo = new JObject
    {
        ["platform_id"] = PlatformUtility.GetPlatformId(),
        ["client_version"] = AppVersion.BundleVersion(),
    };

    public override void OnBeforePostJson(ref string url, JObject jsonData, RequestSettings? settings)
    {
        if (versionInfo is null)
            return;
        if (jsonData["payload"] is null or { Type: JTokenType.Null })
            jsonData["payload"] = new JObject();
        var payload = (JObject)jsonData["payload"]!;
        // TryAdd keeps a value that the caller has set, and the clone keeps versionInfo itself out
        // of the message.
        payload.TryAdd("version_info", versionInfo.DeepClone());
        payload.TryAdd("assetbundle_version", AssetBundles.ServerVersion);
        if (GameDatabase.Player.DeviceToken is not { Length: > 0 } token)
            return;
        payload["device_token"] = token;
        // Emptied once it is in a payload, so later calls leave the field out.
        GameDatabase.Player.DeviceToken = "";
    }
}
