/*
 * Follows a newly registered player through the tutorial by calls to a server with the built
 * content. Both tests restart the server midway on the same data, to show that progress is read
 * from the save and not from memory.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Server.Tests;

public sealed class TutorialTests
{
    [Fact]
    public async Task A_new_player_comes_to_a_deck_by_the_tutorial_and_is_never_sent_back()
    {
        await using var server = await TestServer.StartAsync(WithRealCards);
        var client = await TestClient.RegisterAsync(server);
        // The stage goes from 1 for a new player to 2 once started, 3 once finished, and 0 when a
        // deck was given.
        async Task<int> StageAsync() => (int)(await client.CallAsync("tutorial/initial_check"))["state"]!;
        Assert.Equal(1, await StageAsync());
        Assert.Empty((await client.CallAsync("deck/index"))["decks"]!.AsArray());
        Assert.True(await client.IsRefusedAsync("tutorial/7/start"));

        await client.CallAsync("tutorial/1/start");
        // The options are passed again because a restart builds them anew. The client keeps its
        // session and goes on with it.
        await server.RestartAsync(WithRealCards);
        Assert.Equal((2, 1), (await StageAsync(), (int)(await client.CallAsync("tutorial/current"))["tutorial_id"]!));
        await client.CallAsync("tutorial/1/finish");
        Assert.Equal(3, await StageAsync());
        await client.CallAsync("initial_deck/give", new { element = 0 });
        // Starting again would lead a player without a deck to stage 2; with one, the stage stays
        // 0.
        await client.CallAsync("tutorial/1/start");
        Assert.Equal(0, await StageAsync());
    }

    [Fact]
    public async Task The_states_of_steps_are_kept_and_a_step_that_does_not_exist_changes_none()
    {
        await using var server = await TestServer.StartAsync(WithRealCards);
        var client = await TestClient.RegisterAsync(server);
        var steps = (await client.CallAsync("tutorial/1/start"))["instructions"]!.AsArray();
        // Takes id and type from the server's own list; a given id replaces the real one to name a
        // step that does not exist.
        object Step(int index, int state, int? id = null) =>
            new { instruction_id = id ?? (int)steps[index]!["instruction_id"]!, instruction_type = (int)steps[index]!["instruction_type"]!, state };
        static IEnumerable<int> States(JsonNode answer) => answer["instructions"]!.AsArray().Take(3).Select(step => (int)step!["state"]!);

        await client.CallAsync("tutorial/store", new { instructions = new[] { Step(0, 2), Step(1, 1) } });
        // The first step in this order is valid by itself, so the 1 it keeps below shows that the
        // order was refused as a whole.
        Assert.True(await client.IsRefusedAsync("tutorial/store", new { instructions = new[] { Step(1, 2), Step(2, 1, id: 5555) } }));
        Assert.True(await client.IsRefusedAsync("tutorial/store", new { instructions = new[] { Step(2, 3) } }));
        await server.RestartAsync(WithRealCards);
        // An empty order changes nothing and still answers with the states, which makes it a way
        // to read them.
        Assert.Equal([2, 1, 0], States(await client.CallAsync("tutorial/store", new { instructions = Array.Empty<object>() })));
    }

    private static GameServerOptions WithRealCards(GameServerOptions options) => options with { ContentFolder = TestServer.BuiltContent };
}
