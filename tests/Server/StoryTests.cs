/*
 * Checks which episodes a player may open and when the home page announces one, by calls to a
 * server with the built content. A second test needs no server and compares the headings in the
 * scenario sources with the chapters in code.
 */
using System.Text.Json.Nodes;
using Server.Story;
using Xunit;

namespace Server.Tests;

public sealed class StoryTests
{
    [Fact]
    public async Task Only_the_episode_after_the_last_cleared_one_is_open_and_it_is_news_until_it_was_shown()
    {
        await using var server = await TestServer.StartAsync(options => options with { ContentFolder = TestServer.BuiltContent });
        var player = await TestClient.PrepareAsync(server, "Mira", PreparedPlayer.Veteran);
        async Task<bool> HasNews() => (bool)(await player.CallAsync("home/index"))["Badge"]!["story"]!;

        Assert.Equal("000", Statuses(await player.CallAsync("story/2")));
        Assert.True(await HasNews());
        // One digit for each episode: seven cleared (2), then the open one (1), then seven closed
        // (0). Reading chapter 2 before left the news standing; reading this chapter, which holds
        // the open episode, ends it.
        Assert.Equal("222222210000000", Statuses(await player.CallAsync("story/1")));
        Assert.False(await HasNews());
        Assert.True(await player.IsRefusedAsync("room/scenario/1204"));
        Assert.True(await player.IsRefusedAsync("story/3"));

        async Task<int> Film() => (int)(await player.CallAsync("story/1"))["chapters"]![0]!["episodes"]![0]!["movie_play"]!;
        // Chapter 1 was already read above, so reading alone does not use up the film; the call
        // that reports it played does.
        Assert.Equal(1, await Film());
        await player.CallAsync("story/first_movie_played");
        Assert.Equal(0, await Film());
    }

    [Fact]
    public void Both_scenes_of_every_episode_are_written()
    {
        var scripts = Directory.GetFiles(Path.Combine(TestServer.BuiltContent, "../../src/Content/scenarios"), "story_*.txt");
        var written = scripts.SelectMany(File.ReadLines).Where(line => line.StartsWith('*'));
        var named = Chapter.All.SelectMany(chapter => chapter.Episodes).SelectMany(episode => (string[])[$"* Before{episode.Id}", $"* After{episode.Id}"]);
        // Both sides are sorted, so file order does not matter, but a heading that is missing,
        // unknown or written twice fails. An episode 7 needs "* Before7" and "* After7".
        Assert.Equal(named.Order(), written.Order());
    }

    private static string Statuses(JsonNode index) =>
        string.Concat(index["chapters"]!.AsArray().SelectMany(chapter => chapter!["episodes"]!.AsArray()).Select(episode => (int)episode!["status"]!));
}
