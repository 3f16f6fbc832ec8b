/*
 * Carries the number of the room to join, under the key room_id.
 */
using Newtonsoft.Json;

namespace Requests.Http;

public sealed record JoinRoomSendData([property: JsonProperty("room_id")] long RoomId);
