/*
 * Brings a player into a ScriptedBattle. Open builds the board, arranges a match against a
 * computer seat and registers this lobby, but returns the battle's room. That room is registered
 * and opened only when Receive gets the game's first message, whatever its code.
 */
using System.Text.Json;
using Server;
using Server.Battle;
using Server.Battle.Rules;
using Server.Channels;
using Server.State;

namespace Client.Tests;

/// <summary>Where a player waits for a scripted battle, which begins as soon as their game has answered.</summary>
internal sealed class ScriptedLobby(World world, Match match, Room room) : IRoom
{
    public Match Match => match;

    /// <summary>Belongs within the database's work.</summary>
    /// <returns>The battle's room.</returns>
    public static Room Open(World world, Player player, ScriptedBattle script)
    {
        // The script has no board until now, and it answers every question about the state with
        // this one.
        script.Board = BattleJson.Read<Setup>(script.Setup).Build(world.Tables.Catalogue);
        var computer = new Seat(1, new Phrase("コンピューター", "Computer"), player.PlateId, player.Level);
        var match = world.Rooms.Arrange(Server.Battle.BattleType.Free, [Seat.Of(0, player), computer]);
        var room = new Room(world, match, script, -1);
        world.Rooms.Add(new ScriptedLobby(world, match, room));
        return room;
    }

    /// <summary>
    /// Entering works as in an ordinary lobby of the same match.
    /// </summary>
    public void Enter(Member member, Seat seat) => new Lobby(world, match).Enter(member, seat);

    public void Receive(Member member, Seat seat, int code, JsonElement payload)
    {
        world.Rooms.Add(room);
        room.Open([member]);
    }

    public void Exit(Member member)
    {
    }

    public void GiveUp(Seat seat)
    {
    }

    public void Abort()
    {
    }
}
