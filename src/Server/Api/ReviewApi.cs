/*
 * Lets players rate, review, like and report, and sums up the reviews for a card's details.
 * Reviews belong to a Subject, which is a kind and a base id; SubjectOf makes it from the route
 * and refuses what the card tables do not hold. Handlers get the reviews through Open, which first
 * lets residents and neighbours catch up, so that answers and changes start from the same state.
 * Create and Rate work out the averages after their change, so the answer already includes it.
 */
using System.Text.Json.Nodes;
using Server.Cards;
using Server.Community;
using Server.Residents;
using Server.State;

namespace Server.Api;

/// <summary>Players rate and review cards and shields, and like or report each other's reviews.</summary>
internal static class ReviewApi
{
    private const int LongestText = 200;

    /// <summary>
    /// Fixed filters for Summarize, which has no request to take one from.
    /// </summary>
    private static readonly ReviewFilter mostLiked = new(0, 10, "like", 0);
    private static readonly ReviewFilter latest = new(0, 1, "latest", 0);

    public static void AddTo(ApiRoutes api)
    {
        api.Add<ReviewFilter>("review/{kind}/{id}/index", Index);
        api.Add<NewReview>("review/{kind}/{id}/create", Create);
        api.Add<ReviewFilter>("review/{kind}/{id}/delete", Delete);
        api.Add("review/{kind}/{id}/set_star/{star}", Rate);
        api.Add("review/like/{kind}/{id}/create", call => Mark(call, review => Open(call).Like(call.Player, review, call.World.Time.GetServerTime())));
        api.Add("review/like/{kind}/{id}/delete", call => Mark(call, review => Open(call).Unlike(call.Player, review)));
        api.Add("review/report/{kind}/{id}", call => Mark(call, review => Open(call).Report(call.Player, review)));
        api.Add("review/like/history", History);
        api.Add("review/star_count", call => Tabulate(call, totals => totals.Sum(total => total.Ratings)));
        // The pattern is there to name both parts of the average inside an expression; those names
        // become the keys of the answer.
        api.Add("review/star_average", call => Tabulate(call, totals => StarTotal.Average(totals) is var (ave, round_ave) ? new { ave, round_ave } : null));
    }

    /// <summary>What a card's details show of its reviews. The latest goes first, which nobody would find below all that have been liked.</summary>
    public static object Summarize(Call call, IPrinting printing)
    {
        var reviews = Open(call);
        // Printings with the same BaseId share one subject, and with it their reviews and stars.
        // Whatever is not a ShieldRow counts as a card.
        var subject = new Subject(printing is ShieldRow ? Subject.Shield : Subject.Card, printing.BaseId);
        var totals = reviews.TotalsOf(subject);
        var (exact, rounded) = StarTotal.Average(totals);
        // UnionBy keeps the first of each id, so a review that is both latest and well liked is
        // shown once, on top: latest 9 with most liked 4, 9, 2 gives 9, 4, 2.
        return new
        {
            star_counts = totals.ToDictionary(total => total.Star, total => total.Ratings),
            star_average = exact,
            star_round_average = rounded,
            my_star = reviews.StarOf(call.Player, subject),
            review_num = totals.Sum(total => total.Reviews),
            comments = reviews.List(subject, latest).UnionBy(reviews.List(subject, mostLiked), review => review.Id).Select(review => Describe(call, review)),
            my_comment = reviews.FindOwn(call.Player, subject) is { } own ? Describe(call, own) : null,
        };
    }

    /// <summary>The reviews, with all that the residents have written and liked by now.</summary>
    private static Reviews Open(Call call)
    {
        ResidentReviews.Settle(call.World);
        call.World.Community.Neighbours.RunErrands();
        return call.World.Community.Reviews;
    }

    private static object Index(Call call, ReviewFilter filter)
    {
        var (reviews, subject) = (Open(call), SubjectOf(call));
        var totals = reviews.TotalsOf(subject);
        var (exact, rounded) = StarTotal.Average(totals);
        // Star 0 stands for all stars, and a DeckOnly other than 0 sums Decks in place of Reviews.
        // Say five stars have 4 reviews and 3 decks, and one star has 2 reviews: Star 0 gives 6,
        // Star 5 gives 4, and Star 5 with DeckOnly gives 3.
        return new
        {
            base_id = subject.BaseId,
            review_num = totals.Where(total => filter.Star == 0 || filter.Star == total.Star).Sum(total => filter.DeckOnly == 0 ? total.Reviews : total.Decks),
            reviews = reviews.List(subject, filter).Select(review => Describe(call, review)),
            star_average = exact,
            star_round_average = rounded,
        };
    }

    private static object Create(Call call, NewReview request)
    {
        var (reviews, subject) = (Open(call), SubjectOf(call));
        // Text and deck are both checked before Write, so a request refused here leaves no review
        // behind.
        var text = TypedText.Lines(request.Text, LongestText);
        // Leaving out the deck id is fine and gives a review without a deck, but an id that is not
        // among the player's decks is refused rather than ignored.
        var deck = request.DeckId is { } id ? call.Load<DeckList>().Find(id) ?? throw new Refusal("そのデッキはありません。", "There is no such deck.") : null;
        var review = reviews.Write(call.Player, subject, request.Star, new Phrase(text, text), deck, call.World.Time.GetServerTime());
        call.Did(DeedKind.ReviewWritten);
        // The neighbours are told only once the review is written, as they are handed the finished
        // review. The averages are read after that.
        call.World.Community.Neighbours.OnReviewed(review);
        var (exact, rounded) = StarTotal.Average(reviews.TotalsOf(subject));
        return new { my_comment = Describe(call, review), star_average = exact, star_round_average = rounded };
    }

    private static object Delete(Call call, ReviewFilter filter)
    {
        // The filter plays no part in the deletion. It shapes the list that is sent back, which is
        // the same answer as that of the index route.
        Open(call).Delete(call.Player, SubjectOf(call));
        return Index(call, filter);
    }

    private static object Rate(Call call)
    {
        var (reviews, subject) = (Open(call), SubjectOf(call));
        reviews.Rate(call.Player, subject, call.Number("star"));
        var (exact, rounded) = StarTotal.Average(reviews.TotalsOf(subject));
        return new { star_average = exact, star_round_average = rounded };
    }

    /// <summary>Likes and reports are for the reviews of others.</summary>
    private static object Mark(Call call, Action<Review> mark)
    {
        // The review's id alone finds it; the kind in the route is not read. The lookup does not
        // go through Open: the actions passed in call it themselves, once the review is known to
        // exist and to be someone else's.
        var review = call.World.Community.Reviews.Find(call.Number("id")) ?? throw new Refusal("そのレビューは消されました。", "This review has been deleted.");
        if (review.AuthorId == call.Player.Id)
            throw new Refusal("自分のレビューにはできません。", "You cannot do this with your own review.");
        mark(review);
        return Answer.Empty;
    }

    /// <summary>
    /// The player's fields come from like.PlayerId, and that player must exist. A shield's base id
    /// also goes out as master_card_base_id, so type is what tells the two apart.
    /// </summary>
    private static object History(Call call) => new
    {
        histories =
            from like in Open(call).LikesFor(call.Player)
            let player = call.Players.Find(like.PlayerId)!
            let standing = call.World.Documents.Load<Standing>(player.Id)
            select new
            {
                open_id = player.OpenId,
                name = player.Name,
                level = player.Level,
                plate_id = player.PlateId,
                grade = standing.Grade,
                grade_level = standing.GradeLevel,
                master_card_base_id = like.Subject.BaseId,
                type = like.Subject.Kind,
                created_at = like.LikedAt,
            },
    };

    /// <summary>
    /// Groups the totals by subject and applies sum to each group, so that counts and averages
    /// differ only in the function passed in. The keys are bare base ids, which is why cards and
    /// shields need a dictionary each. A subject without totals is absent, not zero.
    /// </summary>
    private static object Tabulate<T>(Call call, Func<List<StarTotal>, T> sum)
    {
        var totals = Open(call).AllTotals().GroupBy(total => total.Subject).ToList();
        return new { cards = Of(Subject.Card), shields = Of(Subject.Shield) };

        Dictionary<int, T> Of(int kind) => totals.Where(card => card.Key.Kind == kind).ToDictionary(card => card.Key.BaseId, card => sum([.. card]));
    }

    private static Subject SubjectOf(Call call)
    {
        var id = call.Number("id");
        // The id is a base id and not the key of the table, hence the search through the values.
        // An unknown kind gets the same refusal as an unknown id.
        return call.Text("kind") switch
        {
            "card" when call.Tables.Cards.Values.Any(card => card.BaseId == id) => new(Subject.Card, id),
            "shield" when call.Tables.Shields.Values.Any(shield => shield.BaseId == id) => new(Subject.Shield, id),
            _ => throw new Refusal("そのカードはありません。", "There is no such card."),
        };
    }

    private static object Describe(Call call, Review review)
    {
        var author = call.Players.Find(review.AuthorId)!;
        // These are the reader's own marks, so one review is described differently to different
        // players.
        var (isLiked, isReported) = call.World.Community.Reviews.MarksOf(call.Player, review);
        // The deck is kept as JSON text. Parsing it puts it into the answer as an object;
        // otherwise it would go out as a quoted string.
        return new
        {
            review_id = review.Id,
            date = review.WrittenAt,
            open_id = author.Id,
            user_name = author.Name,
            level = author.Level,
            star = review.Star,
            likes = review.Likes,
            text = call.Player.Choose(review.Text),
            deck = review.Deck is null ? null : JsonNode.Parse(review.Deck),
            liked = isLiked,
            reported = isReported,
        };
    }

    private sealed record NewReview(int Star, string Text, int? DeckId = null);
}
