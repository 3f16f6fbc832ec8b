/*
 * Checks through the API what players see of each other: boards, residents, follows, searches,
 * names, titles, plates and invitations. Each test case gets a new server with Ann, who reads
 * English, and Ben, who reads Japanese, on a fake clock with a fixed start. Most checks act as one
 * player and then look as another, through the helpers at the end, which fetch a profile, a badge,
 * or the names in a list. Looking can itself clear a badge, so the order of calls within a test
 * matters.
 */
using System.Text.Json.Nodes;
using Microsoft.Extensions.Time.Testing;
using Server.Community;
using Xunit;

namespace Server.Tests;

/// <summary>Profiles, titles, boards, follows and invitations, through the API.</summary>
public sealed class ProfileTests : IAsyncLifetime
{
    /// <summary>
    /// Shared by the lists that are read in pages; a hundred entries are more than most tests here
    /// create.
    /// </summary>
    private static readonly object firstPage = new { offset = 0, limit = 100 };

    private readonly FakeTimeProvider clock = new(new DateTimeOffset(2026, 6, 10, 12, 0, 0, TimeSpan.Zero));
    private TestServer server;
    private TestClient ann, ben;

    public async ValueTask InitializeAsync()
    {
        server = await TestServer.StartAsync(options => options with { Time = clock, ContentFolder = TestServer.BuiltContent });
        ann = await TestClient.PrepareAsync(server, "Ann");
        // The searches by id expect Ben under 2, so he has to be prepared right after Ann. His
        // language lets the title test read the Japanese text.
        ben = await TestClient.PrepareAsync(server, "Ben", language: "ja");
    }

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Fact]
    public async Task A_board_is_for_followers_and_a_message_for_its_author_and_the_owner_to_delete()
    {
        var cid = await TestClient.PrepareAsync(server, "Cid");
        var board = $"profile/message/{ann.OpenId}";
        Assert.True(await ben.IsRefusedAsync($"{board}/index", firstPage));
        Assert.True(await ben.IsRefusedAsync($"{board}/post", new { message = "Hi" }));
        // The owner can't post on her own board either.
        Assert.True(await ann.IsRefusedAsync($"{board}/post", new { message = "Hi" }));
        await ben.CallAsync($"follow/{ann.OpenId}/follow");
        await cid.CallAsync($"follow/{ann.OpenId}/follow");
        // Refused are an empty text, a bare line break, three lines and 61 characters. Two lines
        // pass further down.
        foreach (var text in new[] { "", "\n", "a\nb\nc", new string('a', 61) })
            Assert.True(await ben.IsRefusedAsync($"{board}/post", new { message = text }), text);

        await ben.CallAsync($"{board}/post", new { message = "Never mind" });
        Assert.True(await HasBadgeAsync(ann, "profile"));
        // Deleting a message that the owner hasn't seen takes her badge away as well.
        await ben.CallAsync($"{board}/delete", new { message_id = (int)(await ben.CallAsync($"{board}/index", firstPage))["messages"]![0]!["message_id"]! });
        Assert.False(await HasBadgeAsync(ann, "profile"));

        await ben.CallAsync($"{board}/post", new { message = "<b>One</b>" });
        await ben.CallAsync($"{board}/post", new { message = "Two\nlines" });
        var messages = (await cid.CallAsync($"{board}/index", firstPage))["messages"]!.AsArray();
        // The newest comes first, and markup comes back unchanged as plain text.
        Assert.Equal(["Two\nlines", "<b>One</b>"], messages.Select(message => (string)message!["message"]!));
        // Neither opening the profile nor listing the board counts as seeing the messages. The
        // badge lasts until their ids are sent to profile/message/seen.
        await ProfileAsync(ann, ann);
        await ann.CallAsync($"{board}/index", firstPage);
        Assert.True(await HasBadgeAsync(ann, "profile"));
        await ann.CallAsync("profile/message/seen", new { message_ids = messages.Select(message => (int)message!["message_id"]!) });
        Assert.False(await HasBadgeAsync(ann, "profile"));

        // In the order of the list: ids[0] is "Two\nlines" and ids[1] is "<b>One</b>", both by
        // Ben.
        var ids = messages.Select(message => new { message_id = (int)message!["message_id"]! }).ToList();
        Assert.True(await cid.IsRefusedAsync($"{board}/delete", ids[0]));
        // Cid owns this board and could delete there, but the message is on Ann's, so the id must
        // be looked up together with the board.
        Assert.True(await cid.IsRefusedAsync($"profile/message/{cid.OpenId}/delete", ids[0]));
        await ben.CallAsync($"{board}/delete", ids[0]);
        await ann.CallAsync($"{board}/delete", ids[1]);
        Assert.Equal(0, (int)(await ann.CallAsync($"{board}/index", firstPage))["total_message_num"]!);
    }

    [Fact]
    public async Task Residents_are_there_while_they_fight_and_have_the_level_that_their_battles_bring()
    {
        var rows = new List<JsonNode>();
        for (var guild = 1; guild <= 6; guild++)
            rows.AddRange((await ann.CallAsync($"guild/show/{guild}"))["members"]!.AsArray()!);
        var fighting = rows.Where(row => (bool)row["in_battle"]!).ToList();
        // Assert.All passes on an empty list, so this makes sure that somebody is fighting.
        Assert.NotEmpty(fighting);
        var now = clock.GetUtcNow().UtcDateTime;
        // Both times are brought to UTC, and a fighter's last access may lie up to a minute to
        // either side of now.
        Assert.All(fighting, row => Assert.InRange(now - ((DateTime)row["last_accessed_at"]!).ToUniversalTime(), TimeSpan.FromMinutes(-1), TimeSpan.FromMinutes(1)));

        foreach (var row in rows)
        {
            // Eighty points for a win, and twenty more for each level than for the one before.
            var wins = (int)(await ann.CallAsync($"profile/{row["open_id"]}"))["profile"]!["total_battle_results"]!["rank_match_win_count"]!;
            // Reaching level L takes about 10 * L * L points, and w wins bring 80 * w, so L is
            // about the root of 8 * w. With 200 wins that is 16000 points and level 40; the 5
            // taken off leaves room, so 35 would do.
            Assert.True((int)row["level"]! >= Math.Sqrt(8 * wins) - 5, $"{row["name"]} has level {row["level"]} and {wins} wins");
        }
    }

    [Fact]
    public async Task Lists_and_profiles_agree_on_who_follows_whom()
    {
        Assert.True(await ann.IsRefusedAsync($"follow/{ann.OpenId}/follow"));
        await ann.CallAsync($"follow/{ben.OpenId}/follow");
        // Following twice is accepted but counts once: Ben's name appears a single time in the
        // lists below.
        await ann.CallAsync($"follow/{ben.OpenId}/follow");
        Assert.True(await HasBadgeAsync(ben, "friend"));
        await ann.CallAsync($"follow/{ben.OpenId}/unfollow");
        Assert.False(await HasBadgeAsync(ben, "friend"));
        await ann.CallAsync($"follow/{ben.OpenId}/follow");
        Assert.True(await HasBadgeAsync(ben, "friend"));
        Assert.Equal(("|Ben|", "||Ann"), (await ListsAsync(ann), await ListsAsync(ben)));
        // The status tells whether the viewer follows the player, so it is 1 for Ann and 0 for
        // Ben, whom she follows.
        Assert.Equal((1, 0), ((int)(await ProfileAsync(ann, ben))["follow_status"]!, (int)(await ProfileAsync(ben, ann))["follow_status"]!));
        // Reading his lists and Ann's profile has cleared Ben's badge.
        Assert.False(await HasBadgeAsync(ben, "friend"));

        await ben.CallAsync($"follow/{ann.OpenId}/follow");
        // A mutual follow leaves the one-sided list but stays among the followers.
        Assert.Equal("Ben||Ben", await ListsAsync(ann));
        await ann.CallAsync($"follow/{ben.OpenId}/unfollow");
        Assert.Equal(("||Ben", "|Ann|"), (await ListsAsync(ann), await ListsAsync(ben)));
    }

    [Fact]
    public async Task A_hundred_can_be_followed_and_some_residents_follow_back_even_while_the_server_is_off()
    {
        var world = server.Game.World;
        foreach (var resident in world.Database.Run(world.Residents.All).Take(Follows.Most))
            await ann.CallAsync($"follow/{resident.OpenId}/follow");
        Assert.True(await ann.IsRefusedAsync($"follow/{ben.OpenId}/follow"));
        // Ann doesn't follow Ben and has no room left, which the profile shows as 2 instead of 0.
        Assert.Equal(2, (int)(await ProfileAsync(ann, ben))["follow_status"]!);
        Assert.Empty(await NamesAsync(ann, "follow/mutual/index", firstPage));

        clock.Advance(TimeSpan.FromMinutes(1));
        // The minute passes before the restart, and the list is read from the restarted server,
        // which needs the same clock again.
        await server.RestartAsync(options => options with { Time = clock, ContentFolder = TestServer.BuiltContent });
        var friends = (await ann.CallAsync("follow/mutual/index", firstPage))["users"]!.AsArray();
        // Some of the residents follow back, not all: 50 to 80 of those she followed.
        Assert.InRange(friends.Count, 50, 80);
        Assert.StartsWith("[Computer player]", (string)(await ann.CallAsync($"profile/{friends[0]!["open_id"]}"))["profile"]!["profile_comment"]!, StringComparison.Ordinal);
    }

    /// <summary>
    /// Offset 1 skips Ann, and a limit of int.MaxValue must not overflow when added to it. Negative
    /// numbers give an empty list, and % is no wildcard. Ids may have leading zeros, spaces and
    /// full-width digits, but any other text finds nobody.
    /// </summary>
    [Theory]
    [InlineData("name", "an", 0, 100, "Ann Anzu")]
    [InlineData("name", "an", 1, int.MaxValue, "Anzu")]
    [InlineData("name", "an", -5, -1, "")]
    [InlineData("name", "%", 0, 100, "")]
    [InlineData("name", " ", 0, 100, "")]
    [InlineData("id", "0 000 000 002", 0, 100, "Ben")]
    [InlineData("id", "2", 0, 100, "Ben")]
    [InlineData("id", "０００　００２", 0, 100, "Ben")]
    [InlineData("id", "2 or 1=1", 0, 100, "")]
    public async Task Players_are_found_by_the_beginning_of_their_name_or_by_their_id(string by, string value, int offset, int limit, string found) =>
        Assert.Equal(found, string.Join(' ', await NamesAsync(ann, $"follow/{by}/search", new { value, offset, limit })));

    /// <summary>
    /// The flags tell whether the text passes as a name and as a comment. Comments refuse what
    /// can't be seen or misleads: a direction override, a zero-width space, a private-use
    /// character, a line break. The joiner inside an emoji passes. U+1002D ends in the sixteen bits
    /// of a hyphen, so a check that cut it to one char would wrongly allow it in a name.
    /// </summary>
    [Theory]
    [InlineData("Leo-1 _.", true, true)]
    [InlineData("折りｶ", false, true)]
    [InlineData("Ａ１ー！・", true, true)]
    [InlineData("Zoë", false, true)]
    [InlineData("I'm & ♪", false, true)]
    [InlineData("👩\u200D🚀", false, true)]
    [InlineData("a\u202Eb", false, false)]
    [InlineData("a\u200Bb", false, false)]
    [InlineData("a\uE000b", false, false)]
    [InlineData("a\nb", false, false)]
    [InlineData("\U0001002D", false, true)]
    public async Task Everybody_can_type_a_name_and_see_all_of_a_comment(string text, bool isName, bool isComment)
    {
        Assert.Equal(!isName, await ann.IsRefusedAsync("profile/update_name", new { name = text }));
        Assert.Equal(!isComment, await ann.IsRefusedAsync("profile/update_comment", new { comment = text }));
    }

    /// <summary>
    /// Null texts mean that the title is refused. Part 201 stands alone and fails beside others,
    /// 101 fits the centre but not the top, and 2 doesn't fit the centre.
    /// </summary>
    [Theory]
    [InlineData(1, 101, 3, "Paper's Apprentice", "紙の見習い")]
    [InlineData(-1, 0, 5, "Crane", "折り鶴")]
    [InlineData(201, -1, -1, "The First Fold", "はじめの一折り")]
    [InlineData(201, 101, 3, null, null)]
    [InlineData(101, -1, -1, null, null)]
    [InlineData(1, 2, 3, null, null)]
    [InlineData(Titles.SeasonChampion, -1, -1, null, null)]
    public async Task A_title_is_made_of_owned_parts_in_their_places_and_read_in_the_readers_language(int upper, int center, int lower, string? english, string? japanese)
    {
        Assert.Equal(english is null, await ann.IsRefusedAsync("profile/update_title", new { upper_id = upper, center_id = center, lower_id = lower }));
        // After a refusal the title that Ann began with must still be there.
        Assert.Equal(english ?? "Meadow's Traveller", (string)(await ProfileAsync(ann, ann))["display_title"]!);
        Assert.Equal(japanese ?? "野原の旅人", (string)(await ProfileAsync(ben, ann))["display_title"]!);
    }

    [Fact]
    public async Task Deeds_earn_titles_and_cards_their_plates()
    {
        foreach (var card in (int[])[10000101, 10000301, 10000501])
        {
            // Looked at after none, one and two reviews, so that the third is shown to be the one
            // that earns the title.
            Assert.False(await OwnsCriticAsync());
            await ann.CallAsync($"review/card/{card}/create", new { star = 3, text = "Fine" });
        }

        Assert.True(await OwnsCriticAsync());
        Assert.True(await ann.IsRefusedAsync("profile/update_plate", new { plate_id = 10001901 }));
        await ann.CallAsync("profile/update_plate", new { plate_id = 10000301 });
        Assert.Equal(10000301, (int)(await ProfileAsync(ben, ann))["plate_id"]!);

        // The title's text begins with a space and is compared with it. Single throws unless
        // exactly one title matches.
        async Task<bool> OwnsCriticAsync() => (bool)(await ann.CallAsync("profile/get_titles"))["titles"]!.AsArray().Single(title => (string)title!["title"]! == " Critic")!["is_get"]!;
    }

    [Fact]
    public async Task Each_guest_earns_their_host_the_next_tier_until_there_is_none()
    {
        var before = await PresentsAsync();
        var tiers = (await ann.CallAsync("invitation/index"))["rewards"]!.AsArray().Count;
        // Runs once more than there are tiers. With three tiers, four guests come: invite_count
        // reaches 4, but three presents are added.
        for (var i = 0; i <= tiers; i++)
            await (await TestClient.RegisterAsync(server)).CallAsync($"invitation/invited/{ann.OpenId}");
        Assert.Equal((tiers + 1, before + tiers), ((int)(await ann.CallAsync("invitation/index"))["invite_count"]!, await PresentsAsync()));

        async Task<int> PresentsAsync() => (await ann.CallAsync("present/index"))["presents"]!.AsArray().Count;
    }

    /// <summary>
    /// The viewer comes first, then the player looked at; the follow status and the language depend
    /// on that order.
    /// </summary>
    private static async Task<JsonNode> ProfileAsync(TestClient viewer, TestClient player) => (await viewer.CallAsync($"profile/{player.OpenId}"))["profile"]!;

    private static async Task<bool> HasBadgeAsync(TestClient player, string badge) => (bool)(await player.CallAsync("home/index"))["Badge"]![badge]!;

    private static async Task<IEnumerable<string>> NamesAsync(TestClient player, string path, object request) =>
        (await player.CallAsync(path, request))["users"]!.AsArray().Select(user => (string)user!["name"]!);

    /// <summary>The mutual follows, the one-sided ones and the followers.</summary>
    private static async Task<string> ListsAsync(TestClient player)
    {
        // Joins three lists with bars, so "Ben||Ben" means mutual with Ben, nobody one-sided, and
        // Ben as a follower.
        var lists = new List<string>();
        foreach (var list in (string[])["mutual", "not_mutual", "follower"])
            lists.Add(string.Join(' ', await NamesAsync(player, $"follow/{list}/index", firstPage)));
        return string.Join('|', lists);
    }
}
