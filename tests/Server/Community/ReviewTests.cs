/*
 * Exercises reviews and star ratings through the calls a player makes. InitializeAsync starts one
 * server and prepares Ann and Ben, and since xUnit makes a new instance for each test case, no
 * review or rating leaks from one case into the next. Ann mostly writes while Ben looks on, likes
 * or reports. Server and tests share one fake clock, so whatever arrives with time does so only
 * after an Advance.
 */
using System.Text.Json.Nodes;
using Microsoft.Extensions.Time.Testing;
using Xunit;

namespace Server.Tests;

public sealed class ReviewTests : IAsyncLifetime
{
    /// <summary>The first card, which the residents have much to say about.</summary>
    private const string Card = "review/card/10000101";

    private readonly FakeTimeProvider clock = new();
    private TestServer server;
    private TestClient ann, ben;

    public async ValueTask InitializeAsync()
    {
        server = await TestServer.StartAsync(options => options with { Time = clock, ContentFolder = TestServer.BuiltContent });
        ann = await TestClient.PrepareAsync(server, "Ann");
        ben = await TestClient.PrepareAsync(server, "Ben");
    }

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Theory]
    [InlineData("latest", "date", true, 0, 0)]
    [InlineData("oldest", "date", false, 4, 0)]
    [InlineData("like", "likes", true, 0, 1)]
    public async Task The_pages_of_a_filter_hold_each_of_its_reviews_once_and_in_order(string order, string key, bool descends, int star, int deck_only)
    {
        // The unfiltered list is the yardstick from which the expected ids are worked out here.
        // Its limit of 100 must cover all reviews of the card, or the counts below would not
        // match.
        var all = (await ann.CallAsync($"{Card}/index", new { offset = 0, limit = 100, order, star = 0 }))["reviews"]!.AsArray();
        var wanted = all.Where(review => (star == 0 || (int)review!["star"]! == star) && (deck_only == 0 || review!["deck"] is not null)).Select(review => (int)review!["review_id"]!).ToList();
        var paged = new List<int>();
        // Runs to the length of the unfiltered list, so a filter also meets pages past its end. If
        // 12 of 30 reviews pass, the pages hold 10, 2 and 0, and each must still report 12.
        for (var offset = 0; offset < all.Count; offset += 10)
        {
            var page = await ann.CallAsync($"{Card}/index", new { offset, limit = 10, order, star, deck_only });
            Assert.Equal(wanted.Count, (int)page["review_num"]!);
            paged.AddRange(page["reviews"]!.AsArray().Select(review => (int)review!["review_id"]!));
        }

        // Dates become ticks so that both keys compare as whole numbers. Equal keys may stand in
        // any order here; the id comparison below is what catches a tie that falls differently
        // between pages.
        var keys = all.Select(review => key == "date" ? ((DateTime)review![key]!).Ticks : (long)review![key]!).ToList();
        Assert.Equal(descends ? keys.OrderDescending() : keys.Order(), keys);
        // Without this, a filter that nothing passes would compare two empty lists and prove
        // nothing.
        Assert.NotEmpty(wanted);
        Assert.Equal(wanted, paged);
    }

    [Fact]
    public async Task A_player_has_one_rating_and_one_review_and_takes_both_back_at_once()
    {
        var before = await SummaryAsync(ann);
        // Three ratings in a row, 1, 2 and then 5 with the review, must raise the total by one
        // only. Once the review exists, a further star or review is refused.
        await ann.CallAsync($"{Card}/set_star/1");
        await ann.CallAsync($"{Card}/set_star/2");
        var written = await ann.CallAsync($"{Card}/create", new { star = 5, text = "Mine", deck_id = 1 });
        Assert.Equal(25, written["my_comment"]!["deck"]!["cards"]!.AsArray().Count);
        Assert.True(await ann.IsRefusedAsync($"{Card}/create", new { star = 4, text = "Again" }));
        Assert.True(await ann.IsRefusedAsync($"{Card}/set_star/1"));

        var after = await SummaryAsync(ann);
        Assert.Equal((5, (int)before["review_num"]! + 1, RatingsOf(before) + 1), ((int)after["my_star"]!, (int)after["review_num"]!, RatingsOf(after)));
        Assert.Equal(RatingsOf(after), (int)(await ben.CallAsync("review/star_count"))["cards"]!["10000101"]!);
        Assert.Equal((double)after["star_average"]!, (double)(await ben.CallAsync("review/star_average"))["cards"]!["10000101"]!["ave"]!);

        var firstPage = new { offset = 0, limit = 10, order = "like", star = 0 };
        // Ben has written nothing, so his delete is answered but leaves the count as it was.
        Assert.Equal((int)after["review_num"]!, (int)(await ben.CallAsync($"{Card}/delete", firstPage))["review_num"]!);
        await ann.CallAsync($"{Card}/delete", firstPage);

        // The residents' likes were still on their way.
        clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(before.ToJsonString(), (await SummaryAsync(ann)).ToJsonString());
    }

    [Fact]
    public async Task Likes_count_once_are_for_others_and_are_told_to_the_author()
    {
        var id = (int)(await ann.CallAsync("review/shield/20000101/create", new { star = 3, text = "Mine" }))["my_comment"]!["review_id"]!;
        Assert.True(await ann.IsRefusedAsync($"review/like/shield/{id}/create"));
        Assert.True(await ann.IsRefusedAsync($"review/report/shield/{id}"));
        await ben.CallAsync($"review/like/shield/{id}/create");
        // The second like is accepted without an error but adds nothing. Marks read as likes,
        // liked, reported, and the last two belong to the reader, hence "true true" for Ben and
        // "false false" for Ann.
        await ben.CallAsync($"review/like/shield/{id}/create");
        await ben.CallAsync($"review/report/shield/{id}");
        Assert.Equal(("1 true true", "1 false false"), (await MarksAsync(ben), await MarksAsync(ann)));
        Assert.Equal("Ben 20000101 2", Assert.Single(await HistoryAsync()));

        await ben.CallAsync($"review/like/shield/{id}/delete");
        clock.Advance(TimeSpan.FromMinutes(2));
        // Ben's like is gone, yet the count is 1 again because someone else's like came in during
        // the two minutes. His report stays.
        Assert.Equal("1 false true", await MarksAsync(ben));
        Assert.DoesNotContain("Ben", Assert.Single(await HistoryAsync()), StringComparison.Ordinal);

        // Reads just the newest review of the shield, so it works while Ann's is the latest one.
        async Task<string> MarksAsync(TestClient reader)
        {
            var review = (await reader.CallAsync("review/shield/20000101/index", new { offset = 0, limit = 1, order = "latest", star = 0 }))["reviews"]![0]!;
            return $"{review["likes"]} {review["liked"]} {review["reported"]}";
        }

        async Task<IEnumerable<string>> HistoryAsync() =>
            (await ann.CallAsync("review/like/history"))["histories"]!.AsArray().Select(like => $"{like!["name"]} {like["master_card_base_id"]} {like["type"]}");
    }

    /// <summary>
    /// Each row breaks a single rule: stars on either side of 1 to 5, a text that is empty or 201
    /// long, a deck id of 99, and a card's id given as a shield.
    /// </summary>
    [Theory]
    [InlineData("card/10000101", 0, 5, null)]
    [InlineData("card/10000101", 6, 5, null)]
    [InlineData("card/10000101", 3, 0, null)]
    [InlineData("card/10000101", 3, 201, null)]
    [InlineData("card/10000101", 3, 5, 99)]
    [InlineData("shield/10000101", 3, 5, null)]
    public async Task A_review_beyond_the_limits_is_refused(string subject, int star, int length, int? deck_id) =>
        Assert.True(await ann.IsRefusedAsync($"review/{subject}/create", new { star, text = new string('a', length), deck_id }));

    private static int RatingsOf(JsonNode summary) => summary["star_counts"]!.AsObject().Sum(count => (int)count.Value!);

    /// <summary>
    /// The path takes the id from Card with a further 0 at its end. The answer depends on who asks,
    /// as it carries my_star.
    /// </summary>
    private static async Task<JsonNode> SummaryAsync(TestClient player) => (await player.CallAsync("master_data/card/100001010/show"))["review"]!;
}
