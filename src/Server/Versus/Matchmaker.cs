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

    private static readonly TimeSpan timeAlone = TimeSpan.FromSeconds(10);

    private readonly Dictionary<int, Seeker> seekers = [];

    public int Seekers => seekers.Count;

    public bool Admits(Member newcomer) => WishOf(newcomer) is not null;

    public void OnJoined(Member member)
    {
        // The same player on another device: the newer search counts.
        if (Remove(member.PlayerId) is { } earlier)
            Tell(earlier.Member, ActionCode.MatchingFailed);
        Tell(member, ActionCode.MatchingStarted);
        var wanted = WishOf(member)!.Value;
        if (seekers.Values.FirstOrDefault(seeker => seeker.Type == wanted) is { } waiting)
        {
            Remove(waiting.Member.PlayerId);
            Pair(wanted, waiting.Member, member);
            return;
        }

        seekers[member.PlayerId] = new Seeker(member, wanted, world.Timers.After(timeAlone, () => SendResident(member)));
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

    private static BattleType? WishOf(Member member) => member.Parameters.FindNumber("type") switch
    {
        Ranked => BattleType.VersusRate,
        Free => BattleType.VersusFree,
        _ => null,
    };

    private void SendResident(Member member) => Pair(Remove(member.PlayerId)!.Type, member, null);

    private void Pair(BattleType type, Member first, Member? second)
    {
        var player = world.Players.Find(first.PlayerId)!;
        var opponent = second is null ? world.Arena.SeatResident(1, world.Arena.FindPeer(player)) : Seat.Of(1, world.Players.Find(second.PlayerId)!);
        var seat = Seat.Of(0, player);
        var roomId = world.Rooms.Open(type, [seat, opponent]).Match.Id;
        Tell(first, ActionCode.MatchingSuccess, roomId, opponent);
        if (second is not null)
            Tell(second, ActionCode.MatchingSuccess, roomId, seat);
    }

    private Seeker? Remove(int playerId)
    {
        if (!seekers.Remove(playerId, out var seeker))
            return null;
        seeker.ResidentTimer.Dispose();
        world.Database.OnRollback(() => seekers[playerId] = seeker);
        return seeker;
    }

    /// <summary>Whoever has an opponent gets their room and a token for it.</summary>
    private void Tell(Member member, int code, long roomId = 0, Seat? opponent = null)
    {
        var player = world.Players.Find(member.PlayerId)!;
        member.Send(new
        {
            action_code = code,
            open_id = player.OpenId,
            room_id = roomId,
            token = opponent is null ? "" : world.Channels.IssueToken(player.Id),
            url = member.SocketAddress,
            opponent_name = opponent is null ? null : player.Choose(opponent.Name),
            opponent_plate_id = opponent?.PlateId ?? 0,
        });
    }

    private sealed record Seeker(Member Member, BattleType Type, IDisposable ResidentTimer);
}
