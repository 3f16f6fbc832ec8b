/*
 * Runs guild roles, membership, news and chat through a test server's API, with test clients as
 * the players. xUnit makes a new instance for each test case, so InitializeAsync gives each case
 * its own server and a guild with a master, a sub-master and a plain member, while a fourth player
 * stays outside. The guild has to exist before JoinAsync can send anybody to it. CodeAsync reads
 * the result code where a refusal matters, while CallAsync gives the payload. Server and tests
 * share a fake clock, which the tests move forward themselves.
 */
using Microsoft.Extensions.Time.Testing;
using Server.Guilds;
using Xunit;
using static Server.Tests.ChannelTests;

namespace Server.Tests;

public sealed class GuildTests : IAsyncLifetime
{
    private readonly FakeTimeProvider clock = new();
    private TestServer server;
    private TestClient master, sub, member, stranger;
    private string guild;

    public async ValueTask InitializeAsync()
    {
        server = await TestServer.StartAsync(options => options with { Time = clock });
        master = await TestClient.RegisterAsync(server);
        // With accept_condition 0 a request makes the player a member at once, which JoinAsync and
        // the race for the last place rely on. With 1 it waits for an answer.
        guild = (string)(await master.CallAsync("guild/create", new { name = "Cranes", accept_condition = 0 }))["guild_id"]!;
        (sub, member, stranger) = (await JoinAsync(), await JoinAsync(), await TestClient.RegisterAsync(server));
        await master.CallAsync($"guild/assign_sub_leader/{sub.OpenId}");
    }

    public ValueTask DisposeAsync() => server.DisposeAsync();

    /// <summary>A letter each for stranger, member, sub-master and master: allowed (y), or for members (g), administrators (a) or the master (m) alone.</summary>
    [Theory]
    [InlineData("guild/show/self", "gyyy")]
    [InlineData("guild_chat/entry", "gyyy")]
    [InlineData("guild/update_name", "gmmy")]
    [InlineData("guild/update_description", "gmmy")]
    [InlineData("guild/update_accept_condition", "gmmy")]
    [InlineData("guild/dissolve", "gmmy")]
    [InlineData("guild/delegate_leader/PLAIN", "gmmy")]
    [InlineData("guild/assign_sub_leader/PLAIN", "gmmy")]
    [InlineData("guild/oust_sub_leader/DEPUTY", "gmmy")]
    [InlineData("guild/expel/PLAIN", "gayy")]
    [InlineData("guild/expel/DEPUTY", "gamy")]
    [InlineData("guild_invite/users", "gayy")]
    [InlineData("guild_invite/invite/FREE", "gayy")]
    [InlineData("guild_invite/cancel/INVITED", "gayy")]
    [InlineData("guild_invite/guild_index", "gayy")]
    [InlineData("guild_join/guild_index", "gayy")]
    [InlineData("guild_join/accept/ASKING", "gayy")]
    [InlineData("guild_join/reject/ASKING", "gayy")]
    public async Task Each_role_has_its_rights(string path, string rights)
    {
        // Zip pairs the letters with stranger, member, sub-master and master. The master has to
        // come last, because a success may dissolve the guild or hand it over, and the others need
        // it intact.
        foreach (var (caller, right) in new[] { stranger, member, sub, master }.Zip(rights))
        {
            // A fresh target for each caller, since a call that succeeded has changed the state of
            // the one before.
            var target = await TestClient.RegisterAsync(server);
            // A last part in capitals names the state the target must be in and is replaced by its
            // id below: "guild/expel/DEPUTY" needs a sub-master, while the "self" of
            // "guild/show/self" is sent as it stands.
            var kind = path.Split('/')[^1];
            // Set anew in each round: ASKING needs a request that stays open, PLAIN and DEPUTY one
            // that admits at once.
            await master.CallAsync("guild/update_accept_condition", new { accept_condition = kind == "ASKING" ? 1 : 0 });
            if (kind is "PLAIN" or "DEPUTY" or "ASKING")
                await target.AnswerAsync($"guild_join/request/{guild}");
            if (kind is "DEPUTY" or "INVITED")
                await master.AnswerAsync($"{(kind == "DEPUTY" ? "guild/assign_sub_leader" : "guild_invite/invite")}/{target.OpenId}");
            // Result 0 means success, so y expects it.
            var expected = right switch { 'g' => GuildCode.NotAMember, 'a' => GuildCode.AdministratorsOnly, 'm' => GuildCode.MasterOnly, _ => (GuildCode)0 };
            Assert.Equal(expected, await CodeAsync(caller, char.IsUpper(kind[0]) ? path.Replace(kind, target.OpenId) : path, new { name = "Herons", description = "", accept_condition = 1 }));
            // In the row that expels a DEPUTY the master has just done so, hence AnswerAsync,
            // whose result is ignored here.
            if (kind == "DEPUTY")
                await master.AnswerAsync($"guild/expel/{target.OpenId}");
        }
    }

    [Fact]
    public async Task A_guild_keeps_its_master_and_reaches_nobody_in_another()
    {
        await stranger.CallAsync("guild/create", new { name = "Herons", accept_condition = 0 });
        Assert.Equal(GuildCode.MasterStays, await CodeAsync(master, "guild/leave"));
        Assert.Equal(GuildCode.MasterOnly, await CodeAsync(sub, $"guild/expel/{master.OpenId}"));
        // The sub-master fails by rank, but the master has the right and still can't be the
        // target.
        Assert.Equal(GuildCode.NoSuchMember, await CodeAsync(master, $"guild/expel/{master.OpenId}"));
        // As master of the Herons the stranger may expel, so what is refused here is reaching into
        // another guild.
        Assert.Equal(GuildCode.NoSuchMember, await CodeAsync(stranger, $"guild/expel/{member.OpenId}"));
        Assert.Equal(GuildCode.PlayerHasGuild, await CodeAsync(stranger, $"guild_invite/invite/{member.OpenId}"));
        await master.CallAsync($"guild/delegate_leader/{member.OpenId}");
        await master.CallAsync("guild/leave");
        Assert.Equal(member.OpenId, (string?)(await sub.CallAsync("guild/show/self"))["leader"]!["open_id"]);
    }

    [Fact]
    public async Task Whoever_has_news_of_a_guild_is_told_until_they_have_seen_it()
    {
        // Gives a letter for each player with news, in the order M, S, m, x. Asking doesn't use
        // the news up: the master still has it after several rounds.
        async Task<string> NewsAsync()
        {
            var told = new List<char>();
            foreach (var (player, letter) in new[] { master, sub, member, stranger }.Zip("MSmx"))
            {
                if ((bool)(await player.CallAsync("home/news"))["guild"]!)
                    told.Add(letter);
            }

            return string.Concat(told);
        }

        await master.CallAsync("guild/update_accept_condition", new { accept_condition = 1 });
        await stranger.AnswerAsync($"guild_join/request/{guild}");
        Assert.Equal("MS", await NewsAsync());
        // The request is still open, but a sub-master who has been ousted hears no more of it.
        await master.CallAsync($"guild/oust_sub_leader/{sub.OpenId}");
        Assert.Equal("M", await NewsAsync());
        await master.CallAsync($"guild/assign_sub_leader/{sub.OpenId}");
        // A withdrawn request takes its news along, although nobody has opened the list.
        await stranger.AnswerAsync($"guild_join/cancel/{guild}");
        Assert.Equal("", await NewsAsync());
        await stranger.AnswerAsync($"guild_join/request/{guild}");
        // Seeing is kept per player: the sub-master opens the list and the master's news remains.
        await sub.CallAsync("guild_join/guild_index");
        Assert.Equal("M", await NewsAsync());
        // Accepting ends the news for the master, who never opened the list, and starts it for the
        // new member.
        await master.CallAsync($"guild_join/accept/{stranger.OpenId}");
        Assert.Equal("x", await NewsAsync());
        await stranger.CallAsync("guild/show/self");
        Assert.Equal("", await NewsAsync());
        await stranger.CallAsync("guild/leave");
        await sub.CallAsync($"guild_invite/invite/{stranger.OpenId}");
        Assert.Equal("x", await NewsAsync());
        await stranger.CallAsync("guild_invite/user_index");
        Assert.Equal("", await NewsAsync());

        // The stranger has seen the first invitation, but cancelling and inviting again counts as
        // new.
        await sub.CallAsync($"guild_invite/cancel/{stranger.OpenId}");
        await sub.CallAsync($"guild_invite/invite/{stranger.OpenId}");
        Assert.Equal("x", await NewsAsync());
        await master.CallAsync("guild/dissolve");
        Assert.Equal("", await NewsAsync());
    }

    [Fact]
    public async Task Of_two_who_race_for_the_last_place_one_gets_it()
    {
        // Three are in already, so the loop adds MostMembers - 4 and leaves one place free.
        for (var count = 3; count < GuildRoll.MostMembers - 1; count++)
            await JoinAsync();
        var rival = await TestClient.RegisterAsync(server);
        // Both requests are started before either is awaited, so they can overlap on the server.
        var codes = await Task.WhenAll(CodeAsync(stranger, $"guild_join/request/{guild}"), CodeAsync(rival, $"guild_join/request/{guild}"));
        // Sorting makes the outcome the same whoever wins.
        Assert.Equal([0, GuildCode.Full], codes.Order().ToList());
        Assert.Equal(GuildRoll.MostMembers, (int)(await master.CallAsync("guild/show/self"))["member_num"]!);
    }

    [Fact]
    public async Task Only_members_hear_the_chat_and_only_its_author_deletes_a_message()
    {
        var topic = $"chat:{guild}";
        using var speaker = await EnterAsync(master);
        using var listener = await EnterAsync(member);
        // The stranger's own guild gives them a token for the chat, so the refusal below concerns
        // the topic of the other guild.
        await stranger.CallAsync("guild/create", new { name = "Herons", accept_condition = 0 });
        using var spy = await ConnectAsync(server, "chat", (string?)(await stranger.CallAsync("guild_chat/entry"))["token"]);
        await SendAsync(spy, topic, "phx_join", "1");
        Assert.Contains("\"error\"", await ReceiveAsync(spy));

        // The listener's socket stays open, so the server has to stop serving someone who joined
        // the topic rightfully.
        await master.CallAsync($"guild/expel/{member.OpenId}");
        await SendAsync(speaker, topic, "send_message", "2", new { text = "secret" });
        // Once the speaker gets the message back, the server has handled it, and the listener's
        // next request comes after it.
        while (!(await ReceiveAsync(speaker)).Contains("secret"))
        {
        }

        await SendAsync(listener, topic, "send_message", "3", new { text = "let me in" });
        var heard = "";
        // Gathers what arrives up to the refusal. A socket keeps its order, so a "secret" sent to
        // the listener earlier would be in here.
        while (!heard.Contains("\"error\""))
            heard += await ReceiveAsync(listener);
        Assert.DoesNotContain("secret", heard);

        var said = Assert.Single((await sub.CallAsync("guild_chat/entry"))["logs"]!.AsArray())!;
        // The timestamp serves as the message's id. Being an administrator doesn't help the
        // sub-master with a message of the master's.
        Assert.Equal(GuildCode.NoSuchMessage, await CodeAsync(sub, $"guild_chat/delete/{said["timestamp"]}"));
        await master.CallAsync($"guild_chat/delete/{said["timestamp"]}");
        Assert.Empty((await sub.CallAsync("guild_chat/entry"))["logs"]!.AsArray());

        async Task<System.Net.WebSockets.ClientWebSocket> EnterAsync(TestClient player)
        {
            var socket = await ConnectAsync(server, "chat", (string?)(await player.CallAsync("guild_chat/entry"))["token"]);
            await SendAsync(socket, topic, "phx_join", "1");
            Assert.Contains("\"ok\"", await ReceiveAsync(socket));
            return socket;
        }
    }

    [Fact]
    public async Task Residents_answer_a_request_after_a_while_also_across_a_restart()
    {
        var closed = (await stranger.CallAsync("guild/recommend_search"))["guilds"]!.AsArray().First(found => (int)found!["accept_condition"]! != 0)!;
        // No payload and no membership yet: the request is still open when the server restarts.
        Assert.Null((await stranger.AnswerAsync($"guild_join/request/{closed["guild_id"]}"))["payload"]);
        Assert.Equal(GuildCode.NotAMember, await CodeAsync(stranger, "guild/show/self"));
        await server.RestartAsync(options => options with { Time = clock });
        clock.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal((string?)closed["name"], (string?)(await stranger.CallAsync("guild/show/self"))["name"]);

        // Whoever writes in the chat has been there at that time.
        clock.Advance(TimeSpan.FromMinutes(1));
        var members = (await stranger.CallAsync("guild/show/self"))["members"]!.AsArray().ToDictionary(row => (string)row!["open_id"]!, row => (DateTime)row!["last_accessed_at"]!);
        var said = (await stranger.CallAsync("guild_chat/entry"))["logs"]!.AsArray();
        Assert.NotEmpty(said);
        // Timestamps are milliseconds since 1970. The lookup also fails if an author isn't among
        // the members.
        Assert.All(said, message => Assert.InRange(DateTime.UnixEpoch.AddMilliseconds((long)message!["timestamp"]!), DateTime.UnixEpoch, members[(string)message["open_id"]!]));
    }

    private static async Task<GuildCode> CodeAsync(TestClient caller, string path, object? payload = null) => (GuildCode)(int)(await caller.AnswerAsync(path, payload))["result"]!;

    private async Task<TestClient> JoinAsync()
    {
        var player = await TestClient.RegisterAsync(server);
        await player.CallAsync($"guild_join/request/{guild}");
        return player;
    }
}
