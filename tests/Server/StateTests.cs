/*
 * Tests the saved state directly on a World, without calls over the network. Each test has a
 * temporary folder, and Open builds a World on the server.db in it, so opening again in the same
 * folder acts as a restart on the same save. Changes are made inside Database.Run, and the tests
 * then look the player or document up again to see what was really kept.
 */
using System.Globalization;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Time.Testing;
using Server.Economy;
using Server.Cards;
using Server.State;
using Xunit;

namespace Server.Tests;

/// <summary>What every area relies on: work that is whole or nothing, and the one way to pay.</summary>
public sealed class StateTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("state-").FullName;

    /// <summary>
    /// The worlds opened by a test are disposed before this runs, so the database file is no longer
    /// in use when its folder goes.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void RefusedWorkSavesAndSendsNothing()
    {
        using var world = Open();
        var id = Register(world);
        var sent = new List<string>();
        void Work(string word)
        {
            // Granting twice, with a new lookup each time, shows that the second grant builds on
            // the first within the same work: 5 + 5 medals and 1 + 1 keys.
            world.Ledger.Grant(world.Players.Find(id)!, Reward.Medals(5), Reward.Keys(1));
            world.Ledger.Grant(world.Players.Find(id)!, Reward.Medals(5), Reward.Keys(1));
            world.Database.AfterCommit(() => sent.Add(word));
            // The callback must wait for the commit, so nothing may have been sent while the work
            // is still running.
            Assert.Empty(sent);
        }

        // The refusal leaves Run as an exception, after the grants and the callback were already
        // in place.
        Assert.Throws<Refusal>(() => world.Database.Run(() =>
        {
            Work("refused");
            throw new Refusal(ResultCode.Refused);
        }));
        world.Database.Run(() => Work("done"));

        var player = world.Players.Find(id)!;
        // Had the refused work left anything behind, there would be 20 medals, 4 keys or a second
        // word.
        Assert.Equal((10, 2, "done"), (player.Medal, world.Ledger.Count(player, RewardKind.Key), Assert.Single(sent)));
    }

    [Theory]
    [InlineData(20, 10, 50)]
    [InlineData(40, 0, 40)]
    [InlineData(81, 30, 50)]
    public void FreeCrystalsAreSpentFirstAndNobodyRunsIntoDebt(int price, int free, int paid)
    {
        using var world = Open();
        var id = Register(world);
        // With 30 free and 50 paid, a price of 40 takes all 30 free ones and 10 paid, leaving 0
        // and 40. A price of 81 is one more than the 80 held and must leave both amounts as they
        // were.
        world.Database.Run(() => world.Ledger.Grant(world.Players.Find(id)!, Reward.Crystals(30), Reward.PaidCrystals(50)));

        // Gives null when the payment succeeds, so the check below covers both outcomes.
        var refusal = Record.Exception(() => world.Database.Run(() => world.Ledger.Pay(world.Players.Find(id)!, Price.Crystals(price))));

        var player = world.Players.Find(id)!;
        Assert.Equal((free, paid, price > 80), (player.FreeCrystal, player.TollCrystal, refusal is Refusal));
    }

    [Fact]
    public void AmountsStopAtTheirLimit()
    {
        using var world = Open();
        var id = Register(world);
        Reward[] rewards = [Reward.Crystals(int.MaxValue), Reward.PaidCrystals(int.MaxValue), Reward.Medals(int.MaxValue), Reward.Keys(int.MaxValue)];
        // The second round adds to amounts already at the limit, where a plain int sum would
        // overflow.
        for (var i = 0; i < 2; i++)
            world.Database.Run(() => world.Ledger.Grant(world.Players.Find(id)!, rewards));
        Assert.All(rewards, reward => Assert.Equal(Ledger.Most, world.Ledger.Count(world.Players.Find(id)!, reward.Kind)));
    }

    [Fact]
    public void AFileOfTheFirstVersionKeepsItsPlayersAndTheirDecks()
    {
        // Without pooling, disposing the connection really closes the file before a World opens
        // it.
        using (var old = new SqliteConnection($"Data Source={Path.Combine(folder, "server.db")};Pooling=false"))
        {
            old.Open();
            using var command = old.CreateCommand();
            // Runs the first migration alone and sets user_version to 1, so the later migrations
            // are still to come when the World opens the file.
            command.CommandText = Players.Migrations[0].Statements + """
                insert into players (client_key, name, language, registered_at, medal) values ('key', 'Mira', 'en', '2026-01-01', 7);
                insert into documents values (1, 'decks',
                    '{"Slots":10,"LastId":1,"Decks":[{"Id":1,"Number":1,"Name":"Light","Wins":0,"Losses":0,"Draws":0,"Cards":{"0":100001012},"Shields":{"0":200001012}}]}');
                pragma user_version = 1;
                """;
            command.ExecuteNonQuery();
        }

        // The first opening brings the file up to date; the second shows that a file already
        // upgraded opens as well.
        Open().Dispose();
        using var world = Open();
        Assert.Equal(("Mira", 7), (world.Players.Find(1)!.Name, world.Players.Find(1)!.Medal));

        // Having had a deck is what keeps a player out of the tutorial.
        var decks = world.Documents.Load<DeckList>(1);
        // The stored text has no value for HasHadDeck, so true has to be worked out from the deck
        // it does hold.
        Assert.Equal((true, "Light", 100001012), (decks.HasHadDeck, decks.Decks[0].Name, decks.Decks[0].Cards[0]));
    }

    [Fact]
    public void A_document_keeps_whatever_its_properties_hold()
    {
        using var world = Open();
        var id = Register(world);
        // Collect changes the loaded document and nothing saves it explicitly; Run has to notice
        // and write it.
        world.Database.Run(() => world.Documents.Load<Stamps>(id).Collect(7));
        world.Database.Run(() => world.Documents.Load<Stamps>(id).Collect(8));
        var stamps = world.Documents.Load<Stamps>(id);
        // Days has no setter and Count a private one, and both must still come back from the file.
        Assert.Equal([7, 8, 2], [.. stamps.Days, stamps.Count]);
        // Latest is computed from Days and cannot be set, so it must not be stored.
        Assert.DoesNotContain("Latest", world.Database.Query("select content from documents where name = 'stamps'", row => row.GetString(0)).Single());

        // Looks through the server's assembly, so a new document class missing from
        // Schema.Documents fails here. Stamps belongs to the tests and is not counted.
        var kinds = typeof(World).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IDocument)));
        Assert.Empty(kinds.Except(Schema.Documents.Values));
    }

    [Fact]
    public void AFileThatCannotBeReadKeepsTheServerFromStartingAsATakenPortDoes()
    {
        // Long enough to be read as a database, but without the header SQLite expects.
        File.WriteAllText(Path.Combine(folder, "server.db"), new string('x', 5000));
        Assert.Throws<DamagedSaveException>(Open);
    }

    /// <summary>Each line is a start of the server: what the machine's clock says, and what the game shows.</summary>
    [Theory]
    [InlineData("""
        2026-06-10 23:59 2026-06-10 23:59 the first start
        2026-06-11 00:01 2026-06-11 00:01
        2026-06-10 09:00 2026-06-10 09:00 some hours behind
        2026-06-12 12:00 2026-06-12 12:00
        2026-05-01 23:00 2026-06-12 23:00 a month behind
        2026-05-02 01:00 2026-06-13 01:00 its next day
        2026-05-01 23:00 2026-06-12 23:00
        2026-05-30 19:00 2026-06-14 19:00 still behind
        2026-06-13 18:00 2026-06-15 18:00 right again
        """)]
    [InlineData("""
        2026-06-11 18:00 2026-06-11 18:00
        2026-06-15 18:00 2026-06-15 18:00 ahead for an evening
        2026-06-13 18:00 2026-06-15 18:00 and back
        2026-06-14 00:10 2026-06-16 00:10
        2026-06-13 23:50 2026-06-15 23:50 set by some minutes
        2026-06-14 18:00 2026-06-16 18:00
        2026-06-15 18:00 2026-06-17 18:00
        2026-06-20 18:00 2026-06-20 18:00 past it
        2026-06-19 19:00 2026-06-20 19:00 a day behind
        2026-06-20 18:00 2026-06-20 18:00
        """)]
    [InlineData("""
        2001-01-01 00:00 2026-01-01 00:00 never set
        2001-01-01 00:00 2026-01-01 00:00
        2025-06-11 18:00 2026-01-02 18:00 set to the wrong year
        2026-06-11 18:00 2026-06-11 18:00 set
        2001-01-01 00:00 2026-06-11 00:00 without its battery
        2026-06-12 18:00 2026-06-12 18:00
        """)]
    [InlineData("""
        2026-06-10 18:00 2026-06-10 18:00
        3026-01-31 18:00 3026-01-31 18:00 ahead
        2026-06-10 19:00 3026-01-31 19:00 and back
        2026-06-11 18:00 3026-02-01 18:00
        2026-07-01 18:00 3026-02-02 18:00
        3026-06-10 18:00 3026-06-10 18:00 once more
        2026-07-01 19:00 3026-06-10 19:00
        2026-07-02 18:00 3026-06-11 18:00
        """)]
    public void A_new_day_of_the_machine_is_a_new_day_of_the_game_and_none_comes_back(string starts)
    {
        // The lines depend on one another, as they share a folder. After 12 June, a clock showing
        // 1 May 23:00 keeps the game on 12 June at 23:00, and the machine's next day, 2 May,
        // becomes 13 June.
        foreach (var start in starts.Split('\n'))
        {
            // The first 16 characters are the machine's time, and the Z makes it UTC whatever zone
            // the tests run in.
            using var world = Open(new FakeTimeProvider(DateTimeOffset.Parse(start[..16] + "Z", CultureInfo.InvariantCulture)));
            // Stores the time for the next line's start to compare with.
            world.Database.Run(() => world.Time.Save(world.Database));
            // Comparing the beginning leaves the note at the end of a line out of it.
            Assert.StartsWith($"{start[..16]} {world.Time.GetUtcNow():yyyy-MM-dd HH:mm}", start);
        }
    }

    private sealed class Stamps : IDocument
    {
        public static string Name => "stamps";

        public List<int> Days { get; } = [];

        public int Count { get; private set; }

        public int[] Latest => [.. Days.TakeLast(1)];

        public void Collect(int day)
        {
            Days.Add(day);
            Count++;
        }
    }

    private static int Register(World world) => world.Database.Run(() => world.Players.Register("Mira", "en", out _).Id);

    private World Open() => Open(TimeProvider.System);

    /// <summary>
    /// Uses the small content next to the test binaries. The folder stays the same for the whole
    /// test, which is what lets a second World find the first one's data.
    /// </summary>
    private World Open(TimeProvider time) => new(new GameServerOptions { DataFolder = folder, ContentFolder = Path.Combine(AppContext.BaseDirectory, "Content"), Time = time });
}
