using Server.Battle.Rules;
using Server.State;

namespace Server.Battle;

/// <summary>Lets journeys and tests look into the battle that a player is fighting, and cut it short.</summary>
public sealed class BattleInspector
{
    private readonly World world;

    internal BattleInspector(World world) => this.world = world;

    /// <summary>The player's battle at the step that their game was last sent; none while they are in no battle by the rules.</summary>
    public BattleView? Find(string openId) => world.Database.Run(() =>
    {
        if (world.Players.FindByOpenId(openId) is not { } player || world.Rooms.FindRunning(player.Id) is not { Battle: RuledBattle battle } room)
            return null;
        var side = room.Match.FindPerson(player.Id)!.Side;
        return new BattleView(battle.Seen(room.Step + 1, side), side, battle.Play.Setup.Seed + (ulong)(room.Step * BattleState.Sides.Length + side))
        {
            RoomId = room.Match.Id,
            TransactionId = Narrator.IdOf(room.Step),
            ActionCode = battle.Tell(room.Step).Code,
            AwaitsChoice = battle.Awaits(room.Step, side),
            Solved = FindSolved(room.Match, battle.Play, side),
        };
    });

    /// <summary>Has the opponent give up.</summary>
    /// <returns>False while the player is in no battle.</returns>
    public bool TryGiveWalkover(string openId) => world.Database.Run(() =>
    {
        if (world.Players.FindByOpenId(openId) is not { } player || world.Rooms.FindRunning(player.Id) is not { } room)
            return false;
        room.GiveUp(room.Match.OpponentOf(room.Match.FindPerson(player.Id)!));
        return true;
    });

    /// <summary>The next choice of the scenario's solution, as long as the player has kept to that.</summary>
    private Choice? FindSolved(Match match, Playthrough play, int side)
    {
        var solution = match.ScenarioId is { } id ? world.Rooms.Scenarios.Find(id)?.Solution ?? [] : [];
        var made = play.Choices.Where(choice => choice.Side == side).Select(choice => choice.Choice).ToList();
        return solution.Take(made.Count).SequenceEqual(made) ? solution.ElementAtOrDefault(made.Count) : null;
    }
}
