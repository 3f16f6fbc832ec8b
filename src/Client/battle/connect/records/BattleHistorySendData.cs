/*
 * Holds no fields, so it serializes to an empty JSON object.
 */
namespace Requests.Http;

public sealed record BattleHistorySendData;
