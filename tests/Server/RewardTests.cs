/*
 * Plays the part of a player who receives rewards and checks what the server grants, refuses and
 * shows as waiting. Each test starts a server on the shared fake clock, prepares a player and then
 * works only through API calls, so expiry and opening times pass only when the test advances the
 * clock. The helpers at the end turn answers into ids, item texts, badges and refusals to compare.
 */
using System.Text.Json.Nodes;
using Microsoft.Extensions.Time.Testing;
using Server.Economy;
using Xunit;

namespace Server.Tests;

/// <summary>Presents, codes and treasure boxes, through the API.</summary>
public sealed class RewardTests
{
    /// <summary>
    /// The clock stands still until a test advances it. xUnit makes a new instance for each test,
    /// so they all begin at this moment.
    /// </summary>
    private readonly FakeTimeProvider clock = new(new DateTimeOffset(2026, 5, 1, 9, 0, 0, TimeSpan.Zero));

    [Fact]
    public async Task A_present_is_granted_once_however_often_it_is_asked_for()
    {
        await using var server = await StartAsync();
        var player = await TestClient.PrepareAsync(server, "Mira");
        var ids = await WaitingAsync(player);
        Assert.True(await HasBadgeAsync(player, "present"));

        // Six requests run at once and each names every id twice, so both repeated ids and racing
        // requests are covered. Just one answer may have result 0.
        var answers = await Task.WhenAll(Enumerable.Range(0, 6).Select(_ => player.AnswerAsync("present/receive", new { present_ids = ids.Concat(ids) })));

        Assert.Equal(300, (int)Assert.Single(answers, answer => (int)answer["result"]! == 0)["payload"]!["google_play_toll_crystal"]!);
        Assert.Equal(["Treasure Key 1", "Vermilion Box 1"], await ItemsAsync(player));
        Assert.Equal(ids.Length, (await player.CallAsync("present/history"))["presents"]!.AsArray().Count);
        Assert.False(await HasBadgeAsync(player, "present"));
    }

    [Fact]
    public async Task A_code_is_good_once_and_its_present_for_a_month()
    {
        await using var server = await StartAsync();
        var player = await TestClient.PrepareAsync(server, "Mira");
        var welcome = await WaitingAsync(player);
        // Without its leading zero the code is refused, so it must be treated as text and not as a
        // number.
        await AssertRefusedAsync(player, "serial_code/input", new { code = "9090909" });
        await player.CallAsync("serial_code/input", new { code = "09090909" });
        await AssertRefusedAsync(player, "serial_code/input", new { code = "09090909" });

        clock.Advance(TimeSpan.FromDays(30) - TimeSpan.FromSeconds(1));
        var all = await WaitingAsync(player);
        Assert.Equal(welcome.Length + 1, all.Length);
        // This second completes the 30 days: one second earlier the present was still listed, now
        // it is gone.
        clock.Advance(TimeSpan.FromSeconds(1));
        // One expired id makes the whole request fail. The welcome presents named with it are not
        // granted either, as the next check shows.
        await AssertRefusedAsync(player, "present/receive", new { present_ids = all });
        Assert.Equal(welcome, await WaitingAsync(player));
    }

    [Fact]
    public async Task A_box_opens_by_its_time_or_by_a_key_and_never_twice()
    {
        await using var server = await StartAsync();
        var player = await TestClient.PrepareAsync(server, "Mira");
        await player.CallAsync("serial_code/input", new { code = "12481632" });
        await player.CallAsync("present/receive", new { present_ids = await WaitingAsync(player) });

        Assert.True(await HasBadgeAsync(player, "treasure"));
        await player.CallAsync($"treasure_box/put/1/{Items.VermilionBox}");
        // In order: slot 1 is taken, there is no slot 5, the only Vermilion Box is already in a
        // slot, the player has no box 77, and slot 2 is empty for both ways of opening.
        string[] impossible = [$"put/1/{Items.MoonlightBox}", $"put/5/{Items.MoonlightBox}", $"put/2/{Items.VermilionBox}", "put/2/77", "open/2", "force_open/2"];
        foreach (var path in impossible)
            await AssertRefusedAsync(player, $"treasure_box/{path}");
        await player.CallAsync($"treasure_box/put/4/{Items.MoonlightBox}");

        clock.Advance(TimeSpan.FromMinutes(5) - TimeSpan.FromMilliseconds(1));
        await AssertRefusedAsync(player, "treasure_box/open/1");
        Assert.False(await HasBadgeAsync(player, "treasure"));
        clock.Advance(TimeSpan.FromMilliseconds(1));
        Assert.True(await HasBadgeAsync(player, "treasure"));

        var opened = await player.CallAsync("treasure_box/open/1");
        // The number of crystals in the box is read from the answer, and the new total has to be
        // the 3000 from before plus that number.
        Assert.Equal(3000 + (int)opened["rewards"]![0]!["num"]!, (int)opened["holdings"]!["free_crystal"]!);
        Assert.Single((opened["holdings"]!["cards"] ?? opened["holdings"]!["shields"])!.AsArray());
        await AssertRefusedAsync(player, "treasure_box/open/1");
        Assert.False(await HasBadgeAsync(player, "treasure"));

        await player.CallAsync("treasure_box/force_open/4");
        Assert.Equal(["Treasure Key 2"], await ItemsAsync(player));
        Assert.Empty((await player.CallAsync("treasure_box/index"))["in_progress"]!.AsArray());
    }

    [Fact]
    public async Task Without_a_key_a_box_stays_where_it_is()
    {
        await using var server = await StartAsync();
        var player = await TestClient.PrepareAsync(server, "Mira");
        var box = (await player.CallAsync("present/index"))["presents"]!.AsArray().Single(present => (int)present!["type"]! == (int)RewardKind.TreasureBox)!;
        // Only the box is received. The key stays among the waiting presents, which is why the
        // player has none to force the box open with.
        await player.CallAsync("present/receive", new { present_ids = new[] { IdOf(box) } });
        await player.CallAsync($"treasure_box/put/2/{box["master_id"]}");

        await AssertRefusedAsync(player, "treasure_box/force_open/2");

        Assert.Single((await player.CallAsync("treasure_box/index"))["in_progress"]!.AsArray());
    }

    private static int IdOf(JsonNode? present) => (int)present!["user_present_id"]!;

    private static async Task<int[]> WaitingAsync(TestClient player) => [.. (await player.CallAsync("present/index"))["presents"]!.AsArray().Select(IdOf)];

    private static async Task<IEnumerable<string>> ItemsAsync(TestClient player) =>
        (await player.CallAsync("user/item/list"))["items"]!.AsArray().Select(item => $"{item!["name"]} {item["num"]}");

    private static async Task<bool> HasBadgeAsync(TestClient player, string name) => (bool)(await player.CallAsync("home/index"))["Badge"]![name]!;

    /// <summary>
    /// The path is compared along with the result so that a failure names the call that was not
    /// refused.
    /// </summary>
    private static async Task AssertRefusedAsync(TestClient player, string path, object? payload = null) =>
        Assert.Equal((path, ResultCode.Refused), (path, (int)(await player.AnswerAsync(path, payload))["result"]!));

    private Task<TestServer> StartAsync() => TestServer.StartAsync(options => options with { Time = clock });
}
