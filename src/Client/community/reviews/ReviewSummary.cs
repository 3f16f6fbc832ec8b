using System.Globalization;
using Engine;
using Requests.Http;

/// <summary>A card's average rating, and how many have rated and reviewed it.</summary>
public sealed class ReviewSummary : Component
{
    private const int MostCounted = 999;

    [Fill]
    private StarRow stars;

    /// <summary>The whole stars of the average; the next one has its fraction.</summary>
    [Fill]
    private Label StarAverageText1;

    [Fill]
    private Label StarAverageText2;

    /// <summary>Stands in for the average while there is none: a zero would read as the worst.</summary>
    [Fill]
    private SceneObject Unrated;

    [Fill]
    private Label StarNumText;

    [Fill]
    private Label ReviewNumText;

    [Fill]
    private SceneObject ReviewPlusText;

    /// <summary>The share of each rating, from one star on; a summary may do without.</summary>
    [Fill]
    private List<Picture> PercentImageList = [];

    [Fill]
    private List<Label> PercentTextList = [];

    /// <summary>The percentage of the ratings that have so many stars.</summary>
    public static int ShareOf(Dictionary<string, int> starCounts, int star) =>
        starCounts.Values.Sum() is > 0 and var total ? (int)Math.Round(100.0 * starCounts.GetValueOrDefault($"{star}") / total) : 0;

    public void Show(CardDetailReceiveData.ReviewData review)
    {
        var counts = review.StarCounts ?? [];
        var average = review.StarAverage.ToString("G7", CultureInfo.InvariantCulture).Split('.');
        StarAverageText1.Text = average[0];
        StarAverageText2.Text = $".{average.ElementAtOrDefault(1) ?? "0"}";
        var isRated = review.StarAverage > 0;
        StarAverageText1.SceneObject.SetActive(isRated);
        StarAverageText2.SceneObject.SetActive(isRated);
        Unrated.SetActive(!isRated);
        StarNumText.Text = $"({Math.Min(counts.Values.Sum(), MostCounted)})";
        stars.Show(review.StarRoundAverage);
        ReviewNumText.Text = $"{review.ReviewNum}";
        ReviewPlusText.SetActive(review.ReviewNum >= MostCounted);
        foreach (var (i, bar) in PercentImageList.Index())
        {
            var share = ShareOf(counts, i + 1);
            bar.FillAmount = share / 100f;
            PercentTextList[i].Text = $"{share}%";
        }
    }
}
