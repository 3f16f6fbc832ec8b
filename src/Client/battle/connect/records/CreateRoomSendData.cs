/*
 * Gives CreateRoomScreen a body without fields for its create request.
 */
namespace Requests.Http;

public sealed record CreateRoomSendData;
