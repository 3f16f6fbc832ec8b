/*
 * Checks two readings of server texts for versus battles: lobby messages that concern the player,
 * and the age of a battle in the history.
 */
using Brannock.Relay;
using Xunit;

namespace Client.Tests;

public sealed class VersusTests
{
    /// <summary>
    /// A message for another open_id gives null. Without an open_id, success (1123) still counts as
    /// the player's, but failure (1124) does not.
    /// </summary>
    [Theory]
    [InlineData("""{"action_code":1122,"open_id":"me"}""", MatchingStatus.Started)]
    [InlineData("""{"action_code":1123,"open_id":"me","room_id":7,"token":"t","url":"u"}""", MatchingStatus.Success)]
    [InlineData("""{"action_code":1123,"room_id":7,"token":"t","url":"u"}""", MatchingStatus.Success)]
    [InlineData("""{"action_code":1124,"open_id":"me"}""", MatchingStatus.Failed)]
    [InlineData("""{"action_code":1122,"open_id":"other"}""", null)]
    [InlineData("""{"action_code":1123,"open_id":"other","room_id":7,"token":"t","url":"u"}""", null)]
    [InlineData("""{"action_code":1124,"open_id":"other"}""", null)]
    [InlineData("""{"action_code":1124}""", null)]
    public void The_lobby_is_heard_only_where_it_speaks_of_the_player(string payload, MatchingStatus? expected) =>
        Assert.Equal(expected, MatchingWebSocketChannel.Read(RelayMessage.Create($$"""{"topic":"matching:lobby","event":"receive_message","payload":{{payload}}}"""), "me")?.Status);

    /// <summary>
    /// Now is 12:00 UTC. 20:00:01+09:00 is 11:00:01 UTC, so 59:59 have passed and are rounded down
    /// to 59 minutes. Less than a minute, or no time at all, shows as 1, and a time in the future
    /// gives null.
    /// </summary>
    [Theory]
    [InlineData("2026-06-10T11:59:30+00:00", "1 Mins")]
    [InlineData("", "1 Mins")]
    [InlineData("2026-06-10T20:00:01+09:00", "59 Mins")]
    [InlineData("2026-06-09T12:01:00+00:00", "23 Hours")]
    [InlineData("2026-06-08T13:00:00+00:00", "1 Days")]
    [InlineData("2026-06-10T12:00:01+00:00", null)]
    public void The_history_tells_how_long_ago_a_battle_was(string createdAt, string? expected) => Assert.Equal(
        expected,
        BattleHistoryItem.formattedTime(createdAt, new DateTimeOffset(2026, 6, 10, 12, 0, 0, TimeSpan.Zero)) is var (term, count) ? $"{count} {term.Split('_')[^1]}" : null);
}
