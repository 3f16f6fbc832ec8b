/*
 * Stores ratings, reviews, likes and reports in SQLite and reads them back as records. A rating
 * can stand alone, but a review needs one: Write goes through Rate first, because the trigger for
 * a new review only updates the row of totals that the trigger for a rating has made. Once a
 * review exists, Rate refuses to change its stars, and Delete takes both away. Likes are counted
 * on the review's own row by triggers, so code here changes only the rows of review_likes.
 */
using System.Text;
using Microsoft.Data.Sqlite;
using Server.Api;
using Server.Cards;
using Server.State;

namespace Server.Community;

/// <summary>
/// The stars and the words that players have for cards and shields. Each has one rating of a card and one review at most, whose stars are that rating.
/// Triggers keep the totals, so that no page has to count.
/// </summary>
internal sealed class Reviews(World world)
{
    /// <summary>
    /// The least is 1, which leaves 0 free to mean no rating in StarOf and no filter in List.
    /// </summary>
    public const int MostStars = 5;

    /// <summary>
    /// A rating of 4 adds 1 to ratings in the row for 4 stars; a review with a deck then adds 1 to
    /// reviews and 1 to decks there, since "is not null" yields 1 or 0. Removal lowers the same
    /// counts but leaves the row, even at 0. Ids come from autoincrement and are not used again, so
    /// their order is that in which reviews were inserted.
    /// </summary>
    public static readonly Migration[] Migrations =
    [
        new(
            "reviews",
            """
            create table ratings (
                kind integer not null,
                base_id integer not null,
                player_id integer not null references players (id),
                star integer not null,
                primary key (kind, base_id, player_id)
            ) without rowid;

            create table reviews (
                id integer primary key autoincrement,
                kind integer not null,
                base_id integer not null,
                author_id integer not null references players (id),
                star integer not null,
                japanese text not null,
                english text not null,
                deck text,
                written_at text not null,
                likes integer not null default 0,
                unique (author_id, kind, base_id)
            );

            create index reviews_by_date on reviews (kind, base_id, id);
            create index reviews_by_likes on reviews (kind, base_id, likes, id);

            create table review_likes (
                review_id integer not null references reviews (id) on delete cascade,
                player_id integer not null references players (id),
                liked_at text not null,
                primary key (review_id, player_id)
            ) without rowid;

            create table review_reports (
                review_id integer not null references reviews (id) on delete cascade,
                player_id integer not null references players (id),
                primary key (review_id, player_id)
            ) without rowid;

            create table star_totals (
                kind integer not null,
                base_id integer not null,
                star integer not null,
                ratings integer not null default 0,
                reviews integer not null default 0,
                decks integer not null default 0,
                primary key (kind, base_id, star)
            ) without rowid;

            create trigger rating_added after insert on ratings begin
                insert into star_totals (kind, base_id, star, ratings) values (new.kind, new.base_id, new.star, 1) on conflict do update set ratings = ratings + 1;
            end;

            create trigger rating_removed after delete on ratings begin
                update star_totals set ratings = ratings - 1 where (kind, base_id, star) = (old.kind, old.base_id, old.star);
            end;

            create trigger review_added after insert on reviews begin
                update star_totals set reviews = reviews + 1, decks = decks + (new.deck is not null) where (kind, base_id, star) = (new.kind, new.base_id, new.star);
            end;

            create trigger review_removed after delete on reviews begin
                update star_totals set reviews = reviews - 1, decks = decks - (old.deck is not null) where (kind, base_id, star) = (old.kind, old.base_id, old.star);
            end;

            create trigger like_added after insert on review_likes begin
                update reviews set likes = likes + 1 where id = new.review_id;
            end;

            create trigger like_removed after delete on review_likes begin
                update reviews set likes = likes - 1 where id = old.review_id;
            end;
            """),

        // Most skills have got other names since. The residents write their reviews, which name them, anew.
        new(
            "reviews/renamed_skills",
            """
            delete from reviews where author_id in (select id from players where is_resident);
            delete from ratings where player_id in (select id from players where is_resident);
            delete from resident_shares where name = 'reviews';
            """),
    ];

    /// <summary>
    /// Read takes these by position, so both must change together. Write also returns its new row
    /// in this form.
    /// </summary>
    private const string Columns = "id, author_id, star, japanese, english, deck, written_at, likes";
    /// <summary>
    /// Skips rows whose ratings have all been taken back. It ends within its where clause so that
    /// TotalsOf can append further conditions; ReadTotal relies on the order of the columns.
    /// </summary>
    private const string Totals = "select kind, base_id, star, ratings, reviews, decks from star_totals where ratings > 0";

    private Database Database => world.Database;

    public List<StarTotal> AllTotals() => Database.Query(Totals, ReadTotal);

    /// <summary>
    /// One entry for each number of stars that somebody has given; the others are missing, not 0.
    /// </summary>
    public List<StarTotal> TotalsOf(Subject subject) => Database.Query($"{Totals} and kind = $1 and base_id = $2", ReadTotal, subject.Kind, subject.BaseId);

    /// <summary>0 where the player has not rated it.</summary>
    public int StarOf(Player player, Subject subject) =>
        Database.Query("select star from ratings where kind = $1 and base_id = $2 and player_id = $3", row => row.GetInt32(0), subject.Kind, subject.BaseId, player.Id).SingleOrDefault();

    public Review? Find(int id) => Database.Query($"select {Columns} from reviews where id = $1", Read, id).SingleOrDefault();

    /// <summary>
    /// The unique constraint on author, kind and base id allows one row at most, so SingleOrDefault
    /// cannot meet a second.
    /// </summary>
    public Review? FindOwn(Player player, Subject subject) =>
        Database.Query($"select {Columns} from reviews where author_id = $1 and kind = $2 and base_id = $3", Read, player.Id, subject.Kind, subject.BaseId).SingleOrDefault();

    /// <summary>
    /// Offset and limit apply after the filters, so pages count only the reviews that match.
    /// </summary>
    public List<Review> List(Subject subject, ReviewFilter filter)
    {
        // A column order cannot be passed as a parameter, so it is put into the statement's text.
        // Only these three fixed texts can get there; any other order throws before the query. Ids
        // settle equal likes, the newer review first, which keeps the pages steady.
        var order = filter.Order switch
        {
            "latest" => "id desc",
            "oldest" => "id",
            "like" => "likes desc, id desc",
            _ => throw new FormatException($"{filter.Order} is no order"),
        };
        // "$3 in (0, star)" holds for every review when the filter is 0; with 4 it holds only
        // where star is 4.
        return Database.Query(
            $"select {Columns} from reviews where kind = $1 and base_id = $2 and $3 in (0, star) and ($4 = 0 or deck is not null) order by {order} limit $5 offset $6",
            Read,
            subject.Kind, subject.BaseId, filter.Star, filter.DeckOnly, filter.Limit, filter.Offset);
    }

    /// <summary>
    /// A select of two exists gives exactly one row, even for a player who has done neither.
    /// </summary>
    public (bool IsLiked, bool IsReported) MarksOf(Player player, Review review) => Database.Query(
        """
        select exists (select 1 from review_likes where review_id = $1 and player_id = $2), exists (select 1 from review_reports where review_id = $1 and player_id = $2)
        """,
        row => (row.GetBoolean(0), row.GetBoolean(1)),
        review.Id, player.Id)[0];

    /// <summary>The latest likes that a player's reviews have got.</summary>
    public List<(int PlayerId, Subject Subject, DateTime LikedAt)> LikesFor(Player author) => Database.Query(
        "select player_id, kind, base_id, liked_at from reviews join review_likes on review_id = id where author_id = $1 order by liked_at desc limit $2",
        row => (row.GetInt32(0), new Subject(row.GetInt32(1), row.GetInt32(2)), row.GetDateTime(3)),
        author.Id, Page.Longest);

    /// <exception cref="Refusal">The player has a review of it, whose stars stay.</exception>
    public void Rate(Player player, Subject subject, int star)
    {
        // The table has no check of its own, so the range is kept here, before anything is
        // written.
        if (star is < 1 or > MostStars)
            throw new Refusal($"星は1～{MostStars}個です。", $"Give 1 to {MostStars} stars.");
        // Changed stars would part the rating from the review and its totals. As Write comes
        // through here too, a second review is refused before the insert.
        if (FindOwn(player, subject) is not null)
            throw new Refusal("このカードのレビューは、もう書いてあります。", "You have reviewed this card already.");
        // The old rating goes by a delete of its own because SQLite does not fire delete triggers
        // for "insert or replace" unless recursive triggers are on. Going from 3 stars to 5 thus
        // lowers the total for 3 and raises the one for 5.
        Unrate(player, subject);
        Database.Execute("insert into ratings values ($1, $2, $3, $4)", subject.Kind, subject.BaseId, player.Id, star);
    }

    /// <summary>
    /// An earlier rating without a review is replaced by the stars given here. Refuses just as Rate
    /// does, with nothing written.
    /// </summary>
    public Review Write(Player author, Subject subject, int star, Phrase text, Deck? deck, DateTime time)
    {
        // Must precede the insert below: without a row of totals for these stars, the review's
        // trigger would update nothing and the review would go uncounted.
        Rate(author, subject, star);
        world.Community.Profiles.See(author, time);
        // A copy in text, so later changes to the deck do not reach the review. Without a deck it
        // stays null, which both the count of decks and the DeckOnly filter go by.
        var attached = deck is null ? null : Encoding.UTF8.GetString(Contract.Write(new
        {
            name = deck.Name,
            cards = DeckApi.DescribeCardSlots(deck.Cards),
            shields = DeckApi.DescribeShieldSlots(deck.Shields),
        }));
        // The returned row brings the new id and the default of 0 likes, so no second query is
        // needed.
        return Database.Query(
            $"insert into reviews (kind, base_id, author_id, star, japanese, english, deck, written_at) values ($1, $2, $3, $4, $5, $6, $7, $8) returning {Columns}",
            Read,
            subject.Kind, subject.BaseId, author.Id, star, text.Japanese, text.English, attached, time)[0];
    }

    /// <summary>Takes the player's review back, with its stars.</summary>
    public void Delete(Player author, Subject subject)
    {
        // Does nothing if there is no review, in which case the call just takes back a bare
        // rating.
        Database.Execute("delete from reviews where author_id = $1 and kind = $2 and base_id = $3", author.Id, subject.Kind, subject.BaseId);
        Unrate(author, subject);
    }

    public void Like(Player player, Review review, DateTime time)
    {
        // A repeated like is ignored: it keeps its first time, and as no row is inserted the
        // trigger does not count it again. The review passed in keeps its old Likes; load it anew
        // to see the change.
        Database.Execute("insert or ignore into review_likes values ($1, $2, $3)", review.Id, player.Id, time);
        world.Community.Profiles.See(player, time);
    }

    /// <summary>
    /// Without a like no row is deleted, so the count cannot fall for it.
    /// </summary>
    public void Unlike(Player player, Review review) => Database.Execute("delete from review_likes where review_id = $1 and player_id = $2", review.Id, player.Id);

    /// <summary>
    /// Counts once for each player, however often they report. Nothing here hides the review;
    /// MarksOf tells the player that they have reported it.
    /// </summary>
    public void Report(Player player, Review review) => Database.Execute("insert or ignore into review_reports values ($1, $2)", review.Id, player.Id);

    /// <summary>
    /// Only the deck may be null, so it alone is checked before it is read.
    /// </summary>
    private static Review Read(SqliteDataReader row) => new(
        row.GetInt32(0), row.GetInt32(1), row.GetInt32(2), new Phrase(row.GetString(3), row.GetString(4)), row.IsDBNull(5) ? null : row.GetString(5), row.GetDateTime(6), row.GetInt32(7));

    private static StarTotal ReadTotal(SqliteDataReader row) => new(new Subject(row.GetInt32(0), row.GetInt32(1)), row.GetInt32(2), row.GetInt32(3), row.GetInt32(4), row.GetInt32(5));

    /// <summary>
    /// Harmless where there is no rating, which lets Rate call it for first ratings too.
    /// </summary>
    private void Unrate(Player player, Subject subject) =>
        Database.Execute("delete from ratings where kind = $1 and base_id = $2 and player_id = $3", subject.Kind, subject.BaseId, player.Id);
}
