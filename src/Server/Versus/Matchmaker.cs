using System.Text.Json;
using Server.Battle;
using Server.Battle.Wire;
using Server.Channels;
using Server.State;

namespace Server.Versus;

/// <summary>
/// The topic "matching:lobby". Whoever is on it seeks a ranked or a free battle: two people are paired at once, and one who stays alone gets a resident.
/// Each hears only of their own search, since its end brings their token.
/// </summary>
internal sealed class Matchmaker(World world) : ITopic
{
    private const int Ranked = 1;
    private const int Free = 2;

    private static readonly TimeSpan TimeAlone = TimeSpan.FromSeconds(10);

    private readonly Dictionary<int, Seeker> seekers = [];

    /// <summary>Where each player's game reaches the channels, as it was told when it asked for the lobby.</summary>
    private readonly Dictionary<int, string> addresses = [];

    /// <summary>What a newcomer has asked for, between their admission and their join.</summary>
    private BattleType wanted;

    public int Seekers => seekers.Count;

    /// <summary>Lets a player into the lobby.</summary>
    public void Expect(Player player, string socketAddress) => addresses[player.Id] = socketAddress;

    public bool Admits(Member newcomer, JsonElement parameters)
    {
        var type = parameters.FindNumber("type");
        wanted = type == Ranked ? BattleType.VersusRate : BattleType.VersusFree;
        return type is Ranked or Free && addresses.ContainsKey(newcomer.PlayerId);
    }

    public void OnJoined(Member member)
    {
        // The same player on another device: the newer search counts.
        if (Remove(member.PlayerId) is { } earlier)
            Tell(earlier.Member, ActionCode.MatchingFailed);
        Tell(member, ActionCode.MatchingStarted);
        if (seekers.Values.FirstOrDefault(seeker => seeker.Type == wanted) is { } waiting)
        {
            Remove(waiting.Member.PlayerId);
            Pair(wanted, waiting.Member, member);
            return;
        }

        seekers[member.PlayerId] = new Seeker(member, wanted, world.Timers.After(TimeAlone, () => SendResident(member)));
        world.Database.OnRollback(() => seekers.Remove(member.PlayerId));
    }

    /// <summary>A game repeats its wish every few seconds; its join has said it all.</summary>
    public void OnMessage(Member member, JsonElement payload)
    {
    }

    public void OnLeft(Member member)
    {
        if (seekers.GetValueOrDefault(member.PlayerId)?.Member == member)
            Remove(member.PlayerId);
    }

    private void SendResident(Member member) => Pair(Remove(member.PlayerId)!.Type, member, null);

    private void Pair(BattleType type, Member first, Member? second)
    {
        var player = world.Players.Find(first.PlayerId)!;
        var opponent = second is null ? world.Arena.SeatResident(1, world.Arena.FindPeer(player)) : Seat.Of(1, world.Players.Find(second.PlayerId)!);
        var roomId = world.Rooms.Open(type, [Seat.Of(0, player), opponent]).Match.Id;
        foreach (var member in new[] { first, second }.OfType<Member>())
            Tell(member, ActionCode.MatchingSuccess, roomId, world.Channels.IssueToken(member.PlayerId));
    }

    private Seeker? Remove(int playerId)
    {
        if (!seekers.Remove(playerId, out var seeker))
            return null;
        seeker.ResidentTimer.Dispose();
        world.Database.OnRollback(() => seekers[playerId] = seeker);
        return seeker;
    }

    private void Tell(Member member, int code, long roomId = 0, string token = "") =>
        member.Send(new { action_code = code, open_id = world.Players.Find(member.PlayerId)!.OpenId, room_id = roomId, token, url = addresses[member.PlayerId] });

    private sealed record Seeker(Member Member, BattleType Type, IDisposable ResidentTimer);
}
