/*
 * Keeps the battles against the computer in one table sorted by id and opens them for players. The
 * table is built from embedded JSON on first use and shared by all instances; a bad file or a
 * duplicate id makes that first access throw, and Lazy throws the same exception again afterwards.
 * Open checks the player's clears, fills both seats from the set-up and any ready-made decks, and
 * passes them to the world's rooms.
 */
using Server.Battle.Computer;
using Server.State;
using Server.Tutorials;

namespace Server.Battle;

/// <summary>All battles against the computer. Each JSON file of this folder is a list of them.</summary>
internal sealed class Scenarios(World world)
{
    private const string Folder = "Scenarios/";

    private static readonly Lazy<SortedDictionary<int, Scenario>> known = new(ReadAll);

    /// <summary>By id.</summary>
    public static IEnumerable<Scenario> All => known.Value.Values;

    public Scenario? Find(int id) => known.Value.GetValueOrDefault(id);

    public Lobby Open(Player player, Scenario scenario)
    {
        if (!scenario.IsOpenTo(world.Documents.Load<Clears>(player.Id)))
            throw new Refusal("このバトルにはまだ挑戦できません。", "This battle is not open to you yet.");

        // The set-up goes in before Hand, which looks at its shields. With a ready-made deck,
        // WithCards also clears NeedsDeck.
        var seat = Hand(Seat.Of(0, player) with { Setup = scenario.Setup.First, NeedsDeck = scenario.NeedsDeck }, scenario.Deck);

        var opponent = scenario.Opponents[world.Random.Next(scenario.Opponents.Count)];
        var computer = new Seat(1, opponent.Name, world.Tables.Catalogue.Card(opponent.Plate).BaseId, opponent.Level) { Setup = scenario.Setup.Second };
        computer = Hand(computer, opponent.Deck).PlayedAt(computer.Setup.ComputerLevel ?? ComputerPlayer.Greedy);
        return world.Rooms.Open(scenario.Type, [seat, computer], scenario.Id, scenario.Setup);
    }

    /// <summary>
    /// The deck's cards replace the set-up's, but its shields count only if the set-up names none.
    /// </summary>
    private Seat Hand(Seat seat, string? deck) =>
        deck is null ? seat : seat.WithCards(world.Tables.Decks[deck].Cards, seat.Setup.Shields is [] ? world.Tables.Decks[deck].Shields : seat.Setup.Shields);

    private static SortedDictionary<int, Scenario> ReadAll()
    {
        var assembly = typeof(Scenarios).Assembly;
        var scenarios = new SortedDictionary<int, Scenario>();
        foreach (var file in assembly.GetManifestResourceNames().Where(name => name.StartsWith(Folder, StringComparison.Ordinal)))
        {
            using var reader = new StreamReader(assembly.GetManifestResourceStream(file)!);
            foreach (var scenario in BattleJson.Read<Scenario[]>(reader.ReadToEnd()))
                scenarios.Add(scenario.Id, scenario);
        }

        // Comes after the loop because it copies a scenario that a file must have supplied. Add
        // throws if a file already uses the second id.
        scenarios.Add(FirstLessons.RepeatScenarioId, scenarios[FirstLessons.ScenarioId] with { Id = FirstLessons.RepeatScenarioId });
        return scenarios;
    }
}
