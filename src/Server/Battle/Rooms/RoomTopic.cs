/*
 * Leads the members of a room's topic to the lobby or battle behind it. Admission only looks for a
 * seat, while joining first brings a stored battle back into memory. Each handler then finds room
 * and seat anew through Reach, and does nothing where either is gone.
 */
using System.Globalization;
using System.Text.Json;
using Server.Battle.Wire;
using Server.Channels;
using Server.State;

namespace Server.Battle;

/// <summary>Topics "rooms:…": the players of a battle are on the one with the room's number.</summary>
internal sealed class RoomTopic(World world) : ITopic
{
    public bool Admits(Member newcomer) => world.Rooms.FindMatch(IdOf(newcomer))?.FindPerson(newcomer.PlayerId) is not null;

    public void OnJoined(Member member)
    {
        world.Rooms.TakeUp(IdOf(member));
        if (Reach(member) is var (room, seat))
            room.Enter(member, seat);
    }

    public void OnMessage(Member member, JsonElement payload)
    {
        if (Reach(member) is not var (room, seat))
            return;
        // The range check comes first so that the cast to int cannot overflow; a missing number
        // fails the comparison.
        if (payload.FindNumber("action_code") is { } code and >= int.MinValue and <= int.MaxValue && payload.FindNumber("room_id") == room.Match.Id && payload.FindNumber("user_id") == seat.Number)
            room.Receive(member, seat, (int)code, payload);
        else
            world.Log($"Room {room.Match.Id}: seat {seat.Number} sends what is not theirs to send: {payload}");
    }

    public void OnLeft(Member member)
    {
        if (Reach(member) is var (room, _))
            room.Exit(member);
    }

    /// <summary>
    /// Digits only: "12" gives 12, while "+12" or " 12" gives 0.
    /// </summary>
    private static long IdOf(Member member) => long.TryParse(member.Place, NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? id : 0;

    /// <summary>None once the battle is over, or the member has lost their seat.</summary>
    private (IRoom Room, Seat Seat)? Reach(Member member)
    {
        if (world.Rooms.FindInMemory(IdOf(member)) is not { } room || room.Match.FindPerson(member.PlayerId) is not { } seat)
            return null;
        // Guarded before the caller touches the room, so that failed work drops it from memory.
        world.Rooms.Guard(room.Match.Id);
        return (room, seat);
    }
}
