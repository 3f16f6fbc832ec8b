/*
 * Declares a request type with no members, so it adds no data.
 */
namespace Requests.Http;

public sealed class MissionSendData;
