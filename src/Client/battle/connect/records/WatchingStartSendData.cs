using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>The battle to watch, and from whose side.</summary>
public sealed record WatchingStartSendData([property: JsonProperty("room_id")] long RoomId, [property: JsonProperty("target_open_id")] string TargetOpenId);
