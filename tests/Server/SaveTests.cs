/*
 * Damages, deletes or rewrites the server's save and checks what the next start makes of it. Most
 * tests follow one path: start a TestServer, register or prepare a player, change server.db or its
 * copies inside the callback of RestartAsync, which runs after the old server has stopped and
 * before the new one opens the folder, and then read restored_save or the stored documents. Others
 * change the database of the running server and then restart it. The callback returns the options
 * for the new server, so a test that needs the fake clock or other content names it again at each
 * restart.
 */
using System.Runtime.Versioning;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Time.Testing;
using Server.Cards;
using Server.Community;
using Server.State;
using Xunit;

namespace Server.Tests;

/// <summary>What happens to the save file on a player's machine.</summary>
public sealed class SaveTests
{
    /// <summary>
    /// Each entry gets the path of server.db while no server has it open. Some break the bytes,
    /// some leave a readable database with wrong content, and some make its tables or migrations
    /// disagree with the code. The names are more than labels: the theory expects an older copy to
    /// be restored when a name contains the word "copy". The last entry finds the newest copy as
    /// the greatest file name, which works because the names begin with year, month and day; "copy
    /// 2*" passes over "copy before the update.db".
    /// </summary>
    private static readonly Dictionary<string, Action<string>> damages = new()
    {
        ["missing"] = File.Delete,
        ["empty"] = file => File.WriteAllText(file, ""),
        ["cut off"] = file => File.WriteAllBytes(file, File.ReadAllBytes(file)[..70_000]),
        ["something else"] = file => File.WriteAllText(file, new string('x', 5000)),
        ["of another form"] = file => Execute(file, "update documents set content = replace(content, '{', '[')"),
        ["wrong by a letter in a card"] = file => Spoil(file, "collection", "\"1", "\"q"),
        ["without a card's name"] = file => Spoil(file, "collection", "Cards", "Cords"),
        ["without a value"] = file => Execute(file, "update documents set content = json_set(content, '$.Decks', null) where name = 'decks'"),
        ["with too large a number"] = file => Execute(file, "update players set medal = 99999999999"),
        ["with too far a jump of time"] = file => Execute(file, "insert or replace into clock values (1, '2026-06-01', 99999999999)"),
        ["without a table"] = file => Execute(file, "drop table guild_visits"),
        ["without a trigger"] = file => Execute(file, "drop trigger like_added"),
        ["with a wrong name"] = file => Execute(file, "alter table players rename column toll_crystal to toll_csystal"),
        ["with a wrong migration"] = file => Execute(file, "update migrations set name = 'boardz' where name = 'boards'"),
        ["without a migration"] = file => Execute(file, "delete from migrations where name = 'players'"),
        ["of a version that is not there yet"] = file => Execute(file, "pragma user_version = 66"),
        ["without a date"] = file => Execute(file, "update players set registered_at = replace(registered_at, '-', 'q')"),
        ["damaged like its newest copy"] = file => Array.ForEach([file, Directory.GetFiles(Path.GetDirectoryName(file)!, "copy 2*").Max()!], copy => File.WriteAllText(copy, "x")),
    };

    private readonly FakeTimeProvider clock = new(new DateTimeOffset(2026, 6, 10, 12, 0, 0, TimeSpan.Zero));

    /// <summary>
    /// The theory gets the names and looks up the action itself, so a new entry above becomes a new
    /// case without further changes.
    /// </summary>
    public static TheoryData<string> Damages => [.. damages.Keys];

    [Theory]
    [MemberData(nameof(Damages))]
    public async Task A_damaged_save_gives_way_to_its_newest_good_copy_and_the_player_is_told_once(string damage)
    {
        await using var server = await TestServer.StartAsync(options => options with { Time = clock });
        var player = await TestClient.PrepareAsync(server, "Mira");
        // These names resemble the server's own copies but are not among those it may clear away.
        // They hold no database, so they must not be chosen for restoring either.
        string[] kept = [Path.Combine(server.Data, "copy 2026-06-01 12.00 - Copy.db"), Path.Combine(server.Data, "copy before the update.db")];
        Array.ForEach(kept, file => File.WriteAllText(file, "Mira's"));
        // The server stops at noon on 10, 11, 12 and 13 June, and the clock ends on the 14th. The
        // restart below stops it once more, which gives the copy of that day.
        for (var day = 10; day < 14; day++)
        {
            await server.RestartAsync(options => options with { Time = clock });
            clock.Advance(TimeSpan.FromDays(1));
        }

        await server.RestartAsync(options =>
        {
            // Of the copies from five days three are left, those of 12, 13 and 14 June. The two
            // kept files do not count towards them.
            Assert.Equal(3, Directory.GetFiles(options.DataFolder, "copy *").Except(kept).Count());
            Assert.All(kept, file => Assert.True(File.Exists(file)));
            damages[damage](Path.Combine(options.DataFolder, "server.db"));
            return options with { Time = clock };
        });
        var home = await player.CallAsync("home/index");
        // Normally the copy of the 14th is restored. Where that one was ruined too, the copy of
        // the 13th has to take its place.
        Assert.EndsWith($"copy from 2026/6/{(damage.Contains("copy", StringComparison.Ordinal) ? 13 : 14)} 12:00.", (string)home["restored_save"]!);
        Assert.Null((await player.CallAsync("home/index"))["restored_save"]);
    }

    [Fact]
    public async Task A_save_that_breaks_while_the_server_runs_takes_no_copy_with_it()
    {
        await using var server = await TestServer.StartAsync();
        var player = await TestClient.PrepareAsync(server, "Mira");
        // This restart leaves a good copy behind before the save is broken.
        await server.RestartAsync();
        // The column vanishes under the running server, so the next stop meets a broken save and
        // must not put it in the place of the good copy.
        server.Game.World.Database.Execute("alter table players drop column medal; pragma user_version = 99");
        await server.RestartAsync(options =>
        {
            // With version 99 the start would refuse the file as one of a newer server. With the
            // version put back it has to notice the missing column itself.
            Execute(Path.Combine(options.DataFolder, "server.db"), $"pragma user_version = {Schema.Version}");
            return options;
        });
        Assert.Contains("copy from", (string)(await player.CallAsync("home/index"))["restored_save"]!);
    }

    [Fact]
    public async Task Whichever_page_is_lost_nothing_else_is()
    {
        await using var server = await TestServer.StartAsync();
        var player = await TestClient.PrepareAsync(server, "Mira");
        // The real number is known only once the file can be measured, so 1 just lets the first
        // round begin. Each round measures again, because it works on the save that the round
        // before restored.
        var pages = 1;
        for (var page = 0; page < pages; page += 5)
        {
            await server.RestartAsync(options =>
            {
                using var file = File.OpenWrite(Path.Combine(options.DataFolder, "server.db"));
                pages = (int)(file.Length / 4096);
                // SQLite's pages are 4096 bytes here, so page 5 of this count, which begins at 0,
                // starts at byte 20480. Every fifth page is tried, and the one chosen is
                // overwritten with zeros.
                file.Position = page * 4096;
                file.Write(new byte[4096]);
                return options;
            });
            var home = await player.CallAsync("home/index");
            // A lost page has to be noticed in each round, even where the crystals alone would
            // look right.
            Assert.Equal((true, 3000), (home["restored_save"] is not null, (int)home["holdings"]!["free_crystal"]!));
        }
    }

    [Fact]
    public async Task Without_a_good_copy_the_damaged_save_is_told_of_and_makes_room_for_a_new_one()
    {
        await using var server = await TestServer.StartAsync();
        await TestClient.PrepareAsync(server, "Mira");
        var folder = "";
        // The copies are overwritten along with the save, so there is nothing to go back to and
        // the start itself fails.
        var damage = await Assert.ThrowsAsync<DamagedSaveException>(() => server.RestartAsync(options =>
        {
            folder = options.DataFolder;
            Array.ForEach(Directory.GetFiles(folder, "*.db"), file => File.WriteAllText(file, "Mira's"));
            return options;
        }));
        Assert.Contains(Path.Combine(folder, "server.db"), damage.Message);
        // The damaged file is moved and not deleted: the next start finds room for a new save
        // without owners, and the old content is still there under another name.
        damage.SetAside();
        await server.RestartAsync();
        Assert.Empty(server.Game.FindOwners());
        Assert.Equal("Mira's", File.ReadAllText(Path.Combine(folder, "damaged 1.db")));
    }

    [Fact]
    public async Task Where_no_copy_is_better_the_player_goes_on_with_what_can_be_read()
    {
        await using var server = await TestServer.StartAsync();
        var player = await TestClient.PrepareAsync(server, "Mira");
        await server.RestartAsync(options =>
        {
            // The same document is spoiled in the save and in all copies, so none of them is
            // better than the other. Quoted values that begin with 1, such as a card's id used as
            // a key, become unreadable, while the text stays valid JSON.
            foreach (var file in Directory.GetFiles(options.DataFolder, "*.db"))
                Spoil(file, "decks", "\"1", "\"q");
            return options;
        });
        var home = await player.CallAsync("home/index");
        Assert.EndsWith("goes on with what was left.", (string)home["restored_save"]!);
        var all = await player.CallAsync("home/prepare");
        // Only the unreadable document is lost: there are no decks, but crystals and cards are as
        // before.
        Assert.Equal((3000, 0), ((int)all["user_attributes"]!["free_crystal"]!, all["decks"]!.AsArray().Count));
        Assert.NotEmpty(all["user_cards"]!.AsArray());
    }

    /// <summary>Where the file is all there is, and where it has to be left for a copy.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Damaged_residents_move_in_anew_and_cost_the_player_nothing(bool isFileKept)
    {
        await using var server = await TestServer.StartAsync(options => options with { ContentFolder = TestServer.BuiltContent });
        var player = await TestClient.PrepareAsync(server, "Mira");
        await player.CallAsync("home/index");
        await player.CallAsync("profile/" + player.OpenId);
        var damaged = server.Game.World.Database.Execute(
            """
            update documents set content = replace(content, '"1', '"q') where name = 'decks' and player_id in (select id from players where is_resident limit 3);
            update documents set content = replace(content, ':', ';') where name = 'profile' and player_id in (select id from players where is_resident limit 3 offset 2);
            update players set medal = 77 where not is_resident;
            """);
        // Three deck lists, three profiles and one player make 7. The number also proves that
        // there are residents to damage, without which the checks at the end would pass over an
        // empty list.
        Assert.Equal(7, damaged);
        await server.RestartAsync(options =>
        {
            // The copy made at the stop holds the same damaged residents and the 77 medals. Both
            // cases therefore have to repair residents, and only the one without the file restores
            // a copy.
            if (!isFileKept)
                File.Delete(Path.Combine(options.DataFolder, "server.db"));
            return options with { ContentFolder = TestServer.BuiltContent };
        });
        // Damaged residents alone are no reason to leave the file or to tell the player, so
        // restored_save is null exactly where the file was kept. The medals show that nothing
        // older was taken.
        Assert.Equal((isFileKept, 77), ((await player.CallAsync("home/index"))["restored_save"] is null, (int)(await player.CallAsync("home/prepare"))["user_attributes"]!["medal"]!));
        var world = server.Game.World;
        world.Database.Run(() => Assert.All(world.Residents.All(), resident =>
        {
            Assert.Equal(Deck.CardSlots, world.Documents.Load<DeckList>(resident.Id).Decks.Single().Cards.Count);
            Assert.StartsWith("[Computer player]", world.Community.Profiles.Of(resident).Comment.English);
        }));
    }

    [Fact]
    public async Task A_damaged_index_without_a_copy_costs_nothing()
    {
        await using var server = await TestServer.StartAsync();
        var player = await TestClient.PrepareAsync(server, "Mira");
        await server.RestartAsync(options =>
        {
            // With the copies gone, the only way to lose nothing is to repair the index from the
            // table in the same file.
            Array.ForEach(Directory.GetFiles(options.DataFolder, "copy *"), File.Delete);
            var file = Path.Combine(options.DataFolder, "server.db");
            // SQLite counts pages from 1, so an index with root page 5 begins at byte 4096 * 4 =
            // 16384.
            int index;
            // Windows refuses to read the file while this connection is open.
            using (var save = Database.Connect(file))
                index = 4096 * ((int)(long)save.Ask("select rootpage from sqlite_schema where name = 'players_by_name'")! - 1);
            var bytes = File.ReadAllBytes(file);
            // The index now says "Qira" while the table still says "Mira". The name is looked for
            // in the root page alone, which holds it as long as the index is small enough to fit
            // there.
            bytes[index + bytes.AsSpan(index, 4096).IndexOf("Mira"u8)] = (byte)'Q';
            File.WriteAllBytes(file, bytes);
            return options;
        });
        Assert.NotNull((await player.CallAsync("home/index"))["restored_save"]);
        var all = await player.CallAsync("home/prepare");
        Assert.Equal((3000, 4), ((int)all["user_attributes"]!["free_crystal"]!, all["decks"]!.AsArray().Count));
    }

    [Fact]
    public async Task An_update_that_removes_a_card_is_no_damage()
    {
        await using var server = await TestServer.StartAsync();
        var player = await TestClient.PrepareAsync(server, "Mira");
        await server.RestartAsync(options =>
        {
            var table = Path.Combine(options.ContentFolder, "tables", "card.json");
            // The player's documents still name cards that the table no longer has under these
            // ids. That must not be taken for damage, or an update of the content would throw
            // players back to a copy.
            File.WriteAllText(table, File.ReadAllText(table).Replace("1010", "1990", StringComparison.Ordinal));
            return options;
        });
        Assert.Null((await player.CallAsync("home/index"))["restored_save"]);
        await player.CallAsync("ranking/detail/1");
    }

    /// <summary>
    /// The clock falls from 10 June 2026 to 1 January 2000 and moves on to 2 January, before the
    /// save is deleted and the clock reads 20 June 2026. The copies made in between have to count
    /// as newer than the first one: one day passes in 2000, so the newest is dated 11 June. If they
    /// bore dates of 2000, the copy of 10 June would win and that day would be lost.
    /// </summary>
    [Fact]
    public async Task The_newest_copy_is_known_also_where_the_clock_has_gone_back()
    {
        await using var server = await TestServer.StartAsync(options => options with { Time = clock });
        var player = await TestClient.PrepareAsync(server, "Mira");
        var news = "";
        foreach (var date in (string[])["2000-01-01", "2000-01-02", "2026-06-20"])
        {
            await server.RestartAsync(options =>
            {
                if (date == "2026-06-20")
                    File.Delete(Path.Combine(options.DataFolder, "server.db"));
                return options with { Time = new FakeTimeProvider(DateTimeOffset.Parse(date + "T12:00Z", System.Globalization.CultureInfo.InvariantCulture)) };
            });
            news = (string?)(await player.CallAsync("home/index"))["restored_save"];
        }

        Assert.EndsWith("copy from 2026/6/11 12:00.", news);
    }

    [Fact]
    public async Task Only_the_folders_own_players_are_let_in_without_a_client_id_and_the_last_one_comes_first()
    {
        await using var server = await TestServer.StartAsync(options => options with { HasGuests = true, Time = clock });
        // This player registers while the server has guests and never becomes an owner, not even
        // after the restart without that option: the list further down holds only Jon and Mira.
        await TestClient.RegisterAsync(server);
        Assert.Empty(server.Game.FindOwners());

        await server.RestartAsync(options => options with { Time = clock });
        var player = await TestClient.RegisterAsync(server, "Mira");
        clock.Advance(TimeSpan.FromMinutes(1));
        await TestClient.RegisterAsync(server, "Jon");
        clock.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(["Jon", "Mira"], server.Game.FindOwners().Select(owner => owner.Name));
        // A call counts as being seen. Mira moves ahead of Jon, who was last seen when he
        // registered a minute ago.
        await player.CallAsync("home/index");
        Assert.Equal([("Mira", clock.GetUtcNow()), ("Jon", clock.GetUtcNow().AddMinutes(-1))], server.Game.FindOwners().Select(owner => (owner.Name, owner.SeenAt)));
        // The client id that LetIn gives out has to lead to the same player when a session is
        // started with it.
        var account = server.Game.LetIn(player.OpenId);
        Assert.Equal(player.OpenId, (string)(await player.CallAsync("session/start", new { client_id = account.ClientId }))["open_id"]!);
    }

    /// <summary>
    /// The content is an SQL expression that is put into the update as it stands. The first gives
    /// text that is no JSON, the second may still be readable but has other numbers; neither may be
    /// judged as damage once the version is higher than the server's own.
    /// </summary>
    [Theory]
    [InlineData("'in a later form'")]
    [InlineData("replace(content, '\"1', '\"9')")]
    public async Task A_save_of_a_newer_server_is_left_as_it_is(string content)
    {
        await using var server = await TestServer.StartAsync();
        await TestClient.PrepareAsync(server, "Mira");
        var folder = "";
        // ThrowsAsync accepts only this very type, so a DamagedSaveException, which would offer to
        // set the save aside, does not pass.
        var refusal = await Assert.ThrowsAsync<IOException>(() => server.RestartAsync(options =>
        {
            folder = options.DataFolder;
            foreach (var file in Directory.GetFiles(folder, "*.db"))
                Execute(file, $"update documents set content = {content}; pragma user_version = 99");
            return options;
        }));
        Assert.Contains("newer server", refusal.Message);
        Assert.False(File.Exists(Path.Combine(folder, "damaged.db")));
    }

    /// <summary>The server may be older than the one that wrote it, or have retired something since.</summary>
    [Theory]
    [InlineData("missions", """{"Tallies":{"9999":{"Since":"2026-06-01T00:00:00","Count":1}}}""")]
    [InlineData("box_slots", """{"Slots":{"1":{"BoxId":9999,"PutAt":"2026-06-01T00:00:00"}}}""")]
    [InlineData("ranking_entries", """{"Open":[{"RankingId":9999,"Begin":"2026-05-01T00:00:00","Entrant":1}],"Unseen":[9999]}""")]
    [InlineData("profile", """{"Feats":{"Wins":3,"Flights9999":2}}""")]
    [InlineData("decks", """{"Slots":10,"Decks":[{"Id":1,"Number":1,"Name":"Cranes","Cards":{},"Shields":{},"Sleeve":9999}]}""")]
    public async Task What_only_another_server_knows_is_left_out_and_kept(string document, string content)
    {
        await using var server = await TestServer.StartAsync(options => options with { Time = clock });
        var player = await TestClient.RegisterAsync(server);
        Store(server, document, content);

        // The answers are not looked at, since some of these calls may rightly be refused. They
        // make the server read the documents with the unknown ids, and a failure there would show
        // up in what follows.
        foreach (var path in (string[])["home/prepare", "home/index", "mission/index", "treasure_box/index", "profile/get_titles", "ranking/index", "treasure_box/put/1/1009101"])
            await player.AnswerAsync(path);
        // This changes the deck list, so the server writes it anew and has to write the unknown
        // sleeve with it.
        await player.CallAsync("deck/create", new { deck_number = 2, name = "Boats", auto_replace = false, cards = Array.Empty<int>(), shields = Array.Empty<int>() });
        clock.Advance(TimeSpan.FromDays(1));
        Assert.NotNull((await player.CallAsync("home/index"))["login_bonus"]);
        // The id 9999 comes only from the stored document, so finding it proves that reading and
        // rewriting did not drop it.
        Assert.Contains(server.Game.World.Database.Query("select content from documents", row => row.GetString(0)), kept => kept.Contains("9999", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("true", 3)]
    [InlineData("false", null)]
    public async Task What_was_new_or_seen_in_an_earlier_version_still_is(string isNew, int? first)
    {
        await using var server = await TestServer.StartAsync();
        var player = await TestClient.RegisterAsync(server);
        Store(server, "profile", $$"""{"HasNewFollower":{{isNew}},"FirstNewFollow":3,"HasGuildNews":{{isNew}},"FirstNewOffer":3}""");
        // Without its record the migration runs again at the next start and meets the document in
        // its earlier form. It has to keep the 3 where the old flag was true and clear it where
        // the flag was false.
        server.Game.World.Database.Execute("delete from migrations where name = 'profiles/seen'");
        await server.RestartAsync();
        var profile = server.Game.World.Documents.Load<Profile>(server.Game.World.Players.FindByOpenId(player.OpenId)!.Id);
        Assert.Equal((first, first), (profile.FirstNewFollow, profile.FirstNewOffer));
    }

    [Fact]
    public async Task A_completed_mission_pays_also_after_it_was_retired()
    {
        await using var server = await TestServer.StartAsync(options => options with { Time = clock });
        var player = await TestClient.RegisterAsync(server);
        // The mission carries its own reward and a period that includes the clock's date, so it
        // can be paid although no mission 9999 is known.
        Store(server, "missions", """
            {"Completed":[{"MissionId":9999,"Kind":2,"Start":"2020-01-01T00:00:00","End":"2100-01-01T00:00:00","IsLucky":false,"Rewards":[{"Kind":5,"Count":70,"MasterId":null}]}]}
            """);
        Assert.True((bool)(await player.CallAsync("home/index"))["Badge"]!["mission"]!);
        var missions = await player.CallAsync("mission/index");
        // Asking for the list pays the mission: 70 of the 370 crystals are its reward, and the
        // other 300 are what the player has without it.
        Assert.Equal((1, 370), (missions["received_missions"]!.AsArray().Count, (int)missions["holdings"]!["free_crystal"]!));
    }

    [Fact]
    public async Task Two_servers_never_share_a_save()
    {
        await using var server = await TestServer.StartAsync();
        GameServerOptions? taken = null;
        // The assignment keeps the options for the second server and also returns them, so the
        // first one is running on the same folder when the second tries to start.
        await server.RestartAsync(options => taken = options);
        Assert.Contains("already running", (await Assert.ThrowsAsync<IOException>(() => GameServer.StartAsync(taken!))).Message);
        // The refused start must not have disturbed the first server, which can still stop and
        // open its save again.
        await server.RestartAsync();
    }

    [Fact]
    [UnsupportedOSPlatform("windows")]
    public async Task Nobody_else_can_enter_the_games_folder_and_the_one_around_it_stays_as_it_is()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows closes a player's folders by itself.");
        const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        const UnixFileMode Shared = Owner | UnixFileMode.GroupRead | UnixFileMode.GroupExecute | UnixFileMode.OtherRead | UnixFileMode.OtherExecute;
        await using var server = await TestServer.StartAsync();
        var (home, own) = (Path.Combine(server.Content, "home"), Path.Combine(server.Content, "home", "server"));
        Directory.CreateDirectory(own);
        // Both modes are set explicitly because those of a new folder depend on the process's
        // umask.
        File.SetUnixFileMode(home, Shared);
        File.SetUnixFileMode(own, Shared);
        using (new SaveFolder(home))
            await server.RestartAsync(options => options with { DataFolder = own });
        // The outer folder stays open to others at 755, the data folder is narrowed to 700
        // although it existed before, and the lock file gets 600.
        Assert.Equal((Shared, Owner, Owner & ~UnixFileMode.UserExecute), (File.GetUnixFileMode(home), File.GetUnixFileMode(own), File.GetUnixFileMode(Path.Combine(home, "lock"))));
    }

    /// <summary>A stored name that changes in the code alone would count as damage in every save and copy.</summary>
    [Fact]
    public async Task A_save_of_an_earlier_version_is_opened_with_all_that_is_in_it()
    {
        var stored = new List<string>();
        await using var server = await TestServer.StartAsync();
        await server.RestartAsync(options =>
        {
            var file = Path.Combine(options.DataFolder, "server.db");
            // The file has to go first, so that the statements of save.sql build their tables in
            // an empty database.
            File.Delete(file);
            Execute(file, File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "save.sql")));
            using var save = Database.Connect(file);
            // The values are read before the server sees the file, since its start may already
            // change them.
            stored = ReadAll(save);
            return options with { Time = clock };
        });
        using var opened = Database.Connect(Path.Combine(server.Data, "server.db"));
        // Values may be added but none may be lost or changed. Except compares sets, so it does
        // not notice when one of several equal values in a column disappears.
        Assert.Empty(stored.Except(ReadAll(opened)));

        var documents = opened.Query("select name, content from documents", row => (Name: row.GetString(0), Content: row.GetString(1)));
        // The stored save has to hold each kind of document exactly once, in the order of the
        // names. Whoever adds a kind to Schema.Documents has to add one to save.sql as well.
        Assert.Equal(Schema.Documents.Keys.Order(), documents.Select(document => document.Name));
        Assert.All(documents, document =>
        {
            var read = Documents.Read(document.Name, document.Content);
            // Reading and writing again must give the same JSON, apart from the order of
            // properties. A property renamed in the code would be missing or stand under another
            // name here.
            Assert.True(JsonNode.DeepEquals(JsonNode.Parse(document.Content), JsonNode.Parse(Documents.Write(read))), $"{document.Content}\nis read as\n{Documents.Write(read)}");
            // The stored profile has to name each Feat, in the order of the enum. Otherwise a
            // renamed one that the save does not use would go unnoticed.
            if (read is Profile profile)
                Assert.Equal(Enum.GetNames<Feat>(), profile.Feats.Keys);
        });
    }

    /// <summary>Every value with its table and column.</summary>
    private static List<string> ReadAll(SqliteConnection save) =>
    [
        .. from column in save.Query("select t.name, c.name from sqlite_schema t join pragma_table_info(t.name) c where t.type = 'table'", row => (Table: row.GetString(0), Name: row.GetString(1)))
           from value in save.Query($"select quote({column.Name}) from {column.Table}", row => row.GetString(0))
           select $"{column.Table}.{column.Name}: {value}",
    ];

    /// <summary>
    /// Writes straight into the database of the running server, for each player who is no resident,
    /// and replaces a document of that name if there is one.
    /// </summary>
    private static void Store(TestServer server, string document, string content) =>
        server.Game.World.Database.Execute("insert or replace into documents select id, $1, $2 from players where not is_resident", document, content);

    /// <summary>Replaces something in a document of the player.</summary>
    private static void Spoil(string file, string document, string old, string wrong) => Execute(
        file,
        $"update documents set content = replace(content, '{old}', '{wrong}') where name = '{document}' and player_id in (select id from players where not is_resident)");

    /// <summary>
    /// Opens its own connection and closes it before returning, so the file is free again when the
    /// server starts. A file that does not exist is created, which the test with save.sql relies
    /// on.
    /// </summary>
    private static void Execute(string file, string statement)
    {
        using var save = Database.Connect(file);
        save.Execute(statement);
    }
}
