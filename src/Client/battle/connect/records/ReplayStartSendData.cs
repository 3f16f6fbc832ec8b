using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The recorded battle to watch, and from whose side.</summary>
public sealed record ReplayStartSendData([property: JsonProperty("replay_id")] long ReplayId, [property: JsonProperty("target_open_id")] string TargetOpenId);
