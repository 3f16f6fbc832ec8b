using System.Text.Json.Nodes;
using Xunit;

namespace Server.Tests;

public sealed class HomeTests
{
    [Fact]
    public async Task A_season_is_announced_once_and_not_to_a_newcomer()
    {
        await using var server = await TestServer.StartAsync();
        var player = await TestClient.RegisterAsync(server);
        Assert.Null((await ComeHomeAsync(player)).Home["login_movie"]);
        var home = (await ComeHomeAsync(player)).Home;
        Assert.Equal("season1", (string)home["login_movie"]![0]!["movie_file"]!);
        Assert.Contains("/web/en/", (string)home["login_pop_up"]![0]!["detail_url"]!, StringComparison.Ordinal);
        Assert.Null((await player.CallAsync("home/index"))["login_movie"]);
        Assert.Null((await ComeHomeAsync(player)).Home["login_movie"]);
    }

    [Fact]
    public async Task Each_day_after_the_first_brings_its_gift()
    {
        var clock = new Calendar();
        await using var server = await TestServer.StartAsync(options => options with { Time = clock });
        var player = await TestClient.RegisterAsync(server);
        var gifts = new List<(int? Day, int Crystals)>();
        foreach (var day in (int[])[0, 1, 1, 2, 5, 6, 7, 8, 9, 10])
        {
            clock.Days = day;
            var (crystals, home) = await ComeHomeAsync(player);
            gifts.Add(((int?)home["login_bonus"]?[0]!["receive_day"], crystals));
        }

        Assert.Equal([(null, 3000), (1, 3050), (null, 3050), (2, 3100), (3, 3150), (4, 3200), (5, 3250), (6, 3300), (7, 3500), (1, 3550)], gifts);
    }

    /// <summary>Starts the game and goes home.</summary>
    private static async Task<(int Crystals, JsonNode Home)> ComeHomeAsync(TestClient player)
    {
        var data = await player.CallAsync("home/prepare");
        return ((int)data["user_attributes"]!["free_crystal"]!, await player.CallAsync("home/index"));
    }

    private sealed class Calendar : TimeProvider
    {
        public int Days { get; set; }

        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2026, 5, 1, 12, 0, 0, TimeSpan.Zero).AddDays(Days);
    }
}
