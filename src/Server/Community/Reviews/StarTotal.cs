namespace Server.Community;

/// <summary>How many have given a card one number of stars, how many of them with a review, and how many of those with a deck.</summary>
internal sealed record StarTotal(Subject Subject, int Star, int Ratings, int Reviews, int Decks)
{
    /// <summary>To a tenth of a star, and to half a star; 0 without ratings.</summary>
    public static (double Exact, double Rounded) Average(IReadOnlyCollection<StarTotal> totals)
    {
        var average = totals.Sum(total => (double)total.Star * total.Ratings) / Math.Max(totals.Sum(total => total.Ratings), 1);
        return (Math.Round(average, 1, MidpointRounding.AwayFromZero), Math.Round(average * 2, MidpointRounding.AwayFromZero) / 2);
    }
}
