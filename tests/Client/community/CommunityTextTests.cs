/*
 * Checks small calculations behind the community screens, mostly by calling them directly with
 * figures and comparing the result. Those that need the time or the texts of the game get a
 * SteppedStage first.
 */
using Brannock.UI;
using Engine;
using Newtonsoft.Json;
using Requests.Http;
using Xunit;

namespace Client.Tests;

/// <summary>The figures and times that profiles, rankings and reviews work out.</summary>
public sealed class CommunityTextTests
{
    /// <summary>
    /// The rate is cut and not rounded: 2 of 3 is 66.66…, shown as 66.6%. The 5 draws are left out,
    /// and no matches give 0% instead of a division by zero. With 3,000,000 wins, a product with
    /// 1000 would overflow an int. Ids are grouped from the right.
    /// </summary>
    [Theory]
    [InlineData(2, 1, "123456789", "66.6%", "123 456 789")]
    [InlineData(7, 3, "12345", "70%", "12 345")]
    [InlineData(0, 0, "123", "0%", "123")]
    [InlineData(3_000_000, 0, "", "100%", "")]
    public void AProfileCutsItsWinRateAndGroupsItsId(int wins, int losses, string id, string rate, string grouped)
    {
        var results = new ProfileReceiveData.TotalBattleResultsEntry { RankMatchWinCount = wins, RankMatchLossCount = losses, RankMatchEvenCount = 5 };
        var profile = new ProfileData(new ProfileReceiveData.ProfileEntry { TotalBattleResults = results }) { OpenId = id };
        Assert.Equal((rate, grouped), (profile.WinRateText, profile.GroupedOpenId));
    }

    /// <summary>
    /// Five pages are shown. Page 4 of 6 starts at 4 - 2 = 2, and page 6 is held back to 6 - 5 + 1
    /// = 2. The start never falls below 1, even with no pages.
    /// </summary>
    [Theory]
    [InlineData(1, 6, 1)]
    [InlineData(4, 6, 2)]
    [InlineData(6, 6, 2)]
    [InlineData(3, 3, 1)]
    [InlineData(1, 0, 1)]
    public void ThePagerKeepsTheShownPageInItsMiddleWhereItCan(int page, int pages, int first) => Assert.Equal(first, ReviewPager.WindowStart(page, pages, 5));

    [Fact]
    public void ARankingKeepsTheServersOrder()
    {
        // The keys are in neither numeric nor alphabetical order, and one has no value, so sorting
        // or dropping entries would show.
        var details = JsonConvert.DeserializeObject<RankingDetailData>("""{"ranking": {"10": {}, "2": null, "1": {}}}""")!;
        Assert.Equal(["10", "2", "1"], details.Rankings!.Keys);
    }

    /// <summary>
    /// Of 8 votes, 1 is 12.5% and becomes 12, while 3 are 37.5% and become 38. Stars without votes
    /// give 0.
    /// </summary>
    [Fact]
    public void SharesOfStarsRoundHalvesToEven() =>
        Assert.Equal([12, 0, 38, 0, 50], Enumerable.Range(1, 5).Select(star => ReviewSummary.ShareOf(new() { ["1"] = 1, ["3"] = 3, ["5"] = 4 }, star)));

    /// <summary>
    /// A text without a zone is taken as UTC, so 20:30 is 05:30 of the next day at +9. An offset in
    /// the text is honoured: 22:30+02:00 is that same instant.
    /// </summary>
    [Theory]
    [InlineData(9, "2030-01-01 20:30:00", "2030-01-02 05:30")]
    [InlineData(9, "2030-01-01T22:30:00+02:00", "2030-01-02 05:30")]
    [InlineData(-5, "2030-01-01 20:30:00", "2030-01-01 15:30")]
    [InlineData(-5, "2030-01-01T20:30:00Z", "2030-01-01 15:30")]
    public void ATermNamesTheSameInstantInEveryZone(int zone, string text, string shown)
    {
        // A Stage puts itself in place when it is made, so the one discarded below still sets the
        // zone that ServerTime uses.
        using var stage = new SteppedStage();
        _ = new Stage(new ZonedTime(zone));
        Assert.Equal(shown, $"{ServerTime.Local(ServerTime.Parse(text)!.Value):yyyy-MM-dd HH:mm}");
    }

    /// <summary>
    /// Units are cut, not rounded: 5 hours 59 minutes are told as 5 hours. Under a minute the two
    /// texts differ, and a span below zero counts as over.
    /// </summary>
    [Theory]
    [InlineData("2.03:00:00", "あと2日", "2日前")]
    [InlineData("05:59:00", "あと5時間", "5時間前")]
    [InlineData("00:00:30", "あと0分", "たったいま")]
    [InlineData("-00:00:01", "終了", "たったいま")]
    public void SpansAreToldInTheirLargestUnit(string span, string left, string ago)
    {
        using var stage = new SteppedStage();
        Assert.Equal((left, ago), (RankingRookieItemTitle.RemainingText(TimeSpan.Parse(span)), NicePlayer.TimeSince(TimeSpan.Parse(span))));
    }
}
