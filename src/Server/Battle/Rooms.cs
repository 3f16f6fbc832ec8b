/*
 * Numbers new rooms consecutively and keeps them in memory, next to the one room that each
 * watching player looks at.
 */
using System.Globalization;
using Server.State;

namespace Server.Battle;

/// <summary>The battles that are being fought, and who watches them.</summary>
internal sealed class Rooms(World world)
{
    private readonly Dictionary<long, Room> rooms = [];
    private readonly Dictionary<int, Room> watched = [];

    public Room Open(IReadOnlyList<Seat> seats, IBattle battle)
    {
        // Count plus one gives 1, 2, 3 and stays unique only as long as no room is taken out.
        var room = new Room(rooms.Count + 1, seats, battle, world);
        rooms.Add(room.Id, room);
        return room;
    }

    public Room? Find(string id) => long.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? rooms.GetValueOrDefault(number) : null;

    public void Watch(int playerId, long roomId) => watched[playerId] = rooms[roomId];

    public Room? FindWatched(int playerId) => watched.GetValueOrDefault(playerId);
}
