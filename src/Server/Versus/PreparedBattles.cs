/*
 * Gives a player past ranked battles whose results follow a list of wins and losses. For each
 * entry Fill has Play run whole battles with one seed after another until the wanted side wins.
 * The match is then arranged with that seed and stored together with the finished playthrough.
 */
using Server.Battle;
using Server.Battle.Computer;
using Server.Battle.Rules;
using Server.Cards;
using Server.Community;
using Server.State;

namespace Server.Versus;

/// <summary>A veteran's history: the ranked battles behind their rank, played by the rules so that each can be replayed.</summary>
internal static class PreparedBattles
{
    private const int Weak = 1;
    private const int MostTries = 20;

    private static readonly TimeSpan apart = TimeSpan.FromMinutes(95);

    public static void Fill(World world, Player player)
    {
        if (world.Documents.Load<DeckList>(player.Id).Decks.Find(deck => deck.IsBattleReady) is not { } deck)
            return;
        var (residents, wins) = (world.Residents.All(), PreparedCommunity.Wins);
        foreach (var (number, isWin) in wins.Index())
        {
            // Opponents are every third resident, so the list must reach index 3 * (wins.Count -
            // 1).
            Seat[] seats = [Seat.Of(0, player).WithDeck(deck, world.Tables), world.Arena.SeatResident(1, residents[3 * number])];
            // Lazy: battles are played just until one ends as wanted. Entries share no seeds:
            // number 0 tries 1 to 20, number 1 tries 21 to 40.
            var battles = Enumerable.Range(1, MostTries).Select(attempt => Play(world, seats, (ulong)(number * MostTries + attempt), isWin));
            if (battles.FirstOrDefault(battle => battle.State.Outcome!.Winner == (isWin ? 0 : 1)) is not { } played)
                continue;
            var match = world.Rooms.Arrange(BattleType.VersusRate, seats, terms: new Setup { Seed = played.Setup.Seed });
            // The last entry lies 0.2 * 95 = 19 minutes back, the one before it 114.
            world.Rooms.Store.AddPast(match, played, world.Time.GetServerTime() - apart * (wins.Count - number - 0.8));
        }
    }

    /// <summary>The computer plays both sides, and the one that is meant to lose badly.</summary>
    private static Playthrough Play(World world, Seat[] seats, ulong seed, bool isWin)
    {
        var (first, second) = isWin ? (ComputerPlayer.Greedy, Weak) : (Weak, ComputerPlayer.Greedy);
        var battle = new Playthrough(new Setup { Seed = seed, First = seats[0].PlayedAt(first).Setup, Second = seats[1].PlayedAt(second).Setup }, world.Tables.Catalogue);
        ComputerPlayer.PlayOn(battle);
        return battle;
    }
}
