/*
 * Fills the review pages with a believable past, once for a state file, through Population.Settle.
 * Write goes over the cards and shields that can be reviewed and picks which are talked about;
 * Discuss then draws the critics, stars, decks and likes for one of them. Everything is dated back
 * from a single present time, and no like is older than its review.
 */
using Server.Cards;
using Server.Community;
using Server.State;

namespace Server.Residents;

/// <summary>The ratings, reviews and likes that the residents have left before the first player looks.</summary>
internal sealed class ResidentReviews(World world, IReadOnlyList<Player> residents, Random random)
{
    private const int ReviewedPercent = 40;
    private const int MostReviews = 5;
    private const int MostBareRatings = 8;
    private const int MostLikes = 12;

    /// <summary>The first card, which everybody owns, is much talked about.</summary>
    private const int ReviewsOfTheFirstCard = 57;

    /// <summary>
    /// 60 days, or 86400 minutes.
    /// </summary>
    private const int OldestMinutes = 60 * 24 * 60;

    private readonly DateTime now = world.Time.GetServerTime();

    private Reviews Reviews => world.Community.Reviews;

    public static void Settle(World world) => world.Residents.Settle("reviews", (residents, random) => new ResidentReviews(world, residents, random).Write());

    private void Write()
    {
        foreach (var (i, card) in Critique.OfAll(world.Tables).Index())
        {
            if (i == 0 || random.Next(100) < ReviewedPercent)
                Discuss(card, i == 0 ? ReviewsOfTheFirstCard : 1 + random.Next(MostReviews));
        }
    }

    private void Discuss(Critique card, int reviews)
    {
        var critics = residents.ToArray();
        random.Shuffle(critics);
        // The card's general standing, from 2.5 to just under 4.5, around which Star scatters the
        // single ratings.
        var esteem = 2.5 + 2 * random.NextDouble();
        // Sorted so that the oldest review is written first. Zip ends with the shorter list, so
        // there are never more reviews than residents.
        var ages = Enumerable.Range(0, reviews).Select(_ => random.Next(OldestMinutes)).OrderDescending();
        foreach (var (critic, age) in critics.Zip(ages))
        {
            var star = Star();
            var review = Reviews.Write(critic, card.Subject, star, card.Word(star, random), star > 3 && random.Next(2) == 0 ? DeckWith(card, critic) : null, now.AddMinutes(-age));
            // Drawing the limit at random as well favours small numbers: an inner draw of 5 allows
            // 0 to 5 likes, and 11 is the most.
            for (var likes = random.Next(random.Next(MostLikes) + 1); likes > 0; likes--)
            {
                // A critic who draws themselves gives no like. The like's age is below the
                // review's, or 0 if that is 0.
                if (random.Pick(residents) is var reader && reader != critic)
                    Reviews.Like(reader, review, now.AddMinutes(-random.Next(age)));
            }
        }

        // Skipping those who wrote a review keeps anybody from rating the same card twice.
        foreach (var critic in critics.Skip(reviews).Take(random.Next(MostBareRatings)))
            Reviews.Rate(critic, card.Subject, Star());

        // The difference of two draws makes ratings near the esteem likeliest. With 4.2 + 2 * (0.9
        // - 0.1) = 5.8, rounding gives 6, which is then cut to the most stars allowed.
        int Star() => Math.Clamp((int)Math.Round(esteem + 2 * (random.NextDouble() - random.NextDouble())), 1, Reviews.MostStars);
    }

    /// <summary>The critic's own deck; where it lacks the card, that takes the last slot.</summary>
    private Deck DeckWith(Critique card, Player critic)
    {
        var own = world.Documents.Load<DeckList>(critic.Id).Decks[0];
        // Cards and shields are copied, so that the change below does not reach the critic's real
        // deck.
        var deck = new Deck { Id = own.Id, Number = own.Number, Name = own.Name, Cards = new(own.Cards), Shields = new(own.Shields) };
        var isCard = card.Subject.Kind == Subject.Card;
        var slots = isCard ? deck.Cards : deck.Shields;
        // Base ids are compared, so another printing of the card counts as having it. The last
        // slot is found by count, which relies on keys running from 0 without gaps.
        if (slots.Values.All(id => (isCard ? world.Tables.Cards.GetValueOrDefault(id)?.BaseId : world.Tables.Shields.GetValueOrDefault(id)?.BaseId) != card.Subject.BaseId))
            slots[slots.Count - 1] = card.PrintingId;
        return deck;
    }
}
