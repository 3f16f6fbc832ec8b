/*
 * Gives a player the socket address and a token for matching, or opens or joins a private room.
 * The host takes side 0 in CreateRoom and the guest side 1 in JoinRoom, and both get their entry
 * from RoomApi.
 */
using Server.Battle;

namespace Server.Api;

/// <summary>The ways into a battle against another player: the matching lobby and private rooms.</summary>
internal static class VersusApi
{
    private const int CannotJoin = 705901;

    public static void AddTo(ApiRoutes api)
    {
        api.Add("matching/start", StartMatching);
        api.Add("room/create", CreateRoom);
        api.Add<RoomNumber>("room/join", JoinRoom);
    }

    private static object StartMatching(Call call) => new { url = call.SocketAddress, token = call.World.Channels.IssueToken(call.Player.Id) };

    private static object CreateRoom(Call call) => RoomApi.DescribeEntry(call, call.World.Rooms.Open(BattleType.VersusPrivate, [Seat.Of(0, call.Player)]).Match);

    private static object JoinRoom(Call call, RoomNumber request)
    {
        // An unknown number, a room that awaits no guest and a room where the player already sits
        // all get the same refusal.
        if (call.World.Rooms.FindInMemory(request.RoomId) is not Lobby { AwaitsGuest: true } lobby || lobby.Match.FindPerson(call.Player.Id) is not null)
            throw new Refusal(CannotJoin, new Phrase("そのルームには入れません。", "That room cannot be joined."));
        lobby.Seat(Seat.Of(1, call.Player));
        return RoomApi.DescribeEntry(call, lobby.Match);
    }

    private sealed record RoomNumber(long RoomId);
}
