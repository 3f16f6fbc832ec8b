/*
 * Keeps one row for each pair of follower and followed player, and answers from those rows who
 * follows whom and how many. StatusOf decides whether a follow is possible; Add relies on it
 * before it inserts. Add also lowers FirstNewFollow in the followed player's profile, and
 * HasNewsFor later checks whether a follow from that id on still exists.
 */
using Server.State;

namespace Server.Community;

/// <summary>Who follows whom. Lists begin with the newest.</summary>
internal sealed class Follows(World world)
{
    public const int Most = 100;

    /// <summary>
    /// The unique pair also serves lookups by follower; the extra index serves those by followed.
    /// Ids come without autoincrement, so a new row takes the highest existing id plus one.
    /// </summary>
    public static readonly Migration[] Migrations =
    [
        new(
            "follows",
            """
            create table follows (
                id integer primary key,
                follower_id integer not null references players (id),
                followed_id integer not null references players (id),
                unique (follower_id, followed_id)
            );

            create index follows_by_followed on follows (followed_id);
            """),
    ];

    public bool Has(Player follower, Player followed) => Ids("select 1 from follows where follower_id = $1 and followed_id = $2", follower.Id, followed.Id).Count > 0;

    /// <summary>
    /// An existing follow is checked before the limit: at 100 follows, those 100 still show as
    /// Follower and everybody else as Limit.
    /// </summary>
    public FollowStatus StatusOf(Player viewer, Player player) =>
        Has(viewer, player) ? FollowStatus.Follower : CountFollowed(viewer) >= Most ? FollowStatus.Limit : FollowStatus.NoFollow;

    /// <summary>
    /// A count gives one row even where nothing matches, so there is a first element to take.
    /// </summary>
    public int CountFollowed(Player player) => Ids("select count(*) from follows where follower_id = $1", player.Id)[0];

    public int CountFollowers(Player player) => Ids("select count(*) from follows where followed_id = $1", player.Id)[0];

    /// <summary>Those whom the player follows and who follow them too, or those who don't.</summary>
    public List<int> Followed(Player player, bool areMutual) => Ids(
        """
        select followed_id from follows own
        where follower_id = $1 and exists (select 1 from follows where follower_id = own.followed_id and followed_id = $1) = $2
        order by id desc
        """,
        player.Id, areMutual);

    public List<int> Followers(Player player, Page page) =>
        Ids("select follower_id from follows where followed_id = $1 order by id desc limit $2 offset $3", player.Id, page.Limit, page.Offset);

    /// <returns>Whether it is new.</returns>
    /// <exception cref="Refusal">The player cannot follow this one, or any more.</exception>
    public bool Add(Player follower, Player followed)
    {
        var status = StatusOf(follower, followed);
        // Comes before the limit, so that a player with 100 follows who tries their own profile is
        // told the real reason.
        if (follower.Id == followed.Id)
            throw new Refusal("自分はフォローできません。", "You cannot follow yourself.");
        if (status == FollowStatus.Limit)
            throw new Refusal($"フォローできるのは{Most}人までです。", $"You can follow up to {Most} players.");
        if (status == FollowStatus.Follower)
            return false;
        var id = Ids("insert into follows (follower_id, followed_id) values ($1, $2) returning id", follower.Id, followed.Id)[0];
        // The smaller id is kept so that no new follow falls below the mark. With the mark at 9,
        // once follows 8 and 9 are deleted the next one gets 8, and the mark must drop to 8 for
        // HasNewsFor to find it.
        var profile = world.Documents.Load<Profile>(followed.Id);
        // The id of a follow that was taken back is given out again.
        profile.FirstNewFollow = Math.Min(profile.FirstNewFollow ?? id, id);
        return true;
    }

    /// <summary>
    /// Only this direction goes; a follow the other way stays. The followed player's mark is left
    /// alone, as HasNewsFor looks for rows and not just for the mark.
    /// </summary>
    public void Remove(Player follower, Player followed) =>
        world.Database.Execute("delete from follows where follower_id = $1 and followed_id = $2", follower.Id, followed.Id);

    /// <summary>Whether the player has a follower whom they have not found among theirs yet.</summary>
    public bool HasNewsFor(Player player) => world.Documents.Load<Profile>(player.Id).FirstNewFollow is { } first
        && Ids("select 1 from follows where followed_id = $1 and id >= $2 limit 1", player.Id, first).Count > 0;

    /// <summary>
    /// Reads the first column of each row as a number, which is why it serves ids, counts, "select
    /// 1" and "returning id" alike.
    /// </summary>
    private List<int> Ids(string statement, params ReadOnlySpan<object?> values) => world.Database.Query(statement, row => row.GetInt32(0), values);
}
