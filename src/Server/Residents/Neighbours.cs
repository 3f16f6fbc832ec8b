/*
 * Turns a player's follow or review into rows of the errands table, each with a due time, and acts
 * on them later. OnFollowed and OnReviewed only plan; RunErrands takes out the rows that have
 * fallen due and gives the likes or follows back. Nothing here sets a timer, so an errand waits in
 * the database until RunErrands is called, however late that is.
 */
using Server.Community;
using Server.State;

namespace Server.Residents;

/// <summary>How residents answer what a player does: some follow back with a greeting, and some like a new review. It takes them a little while.</summary>
internal sealed class Neighbours(World world)
{
    public static readonly Migration[] Migrations =
    [
        new(
            "residents/errands",
            """
            create table errands (
                id integer primary key,
                due_at text not null,
                resident_id integer not null references players (id),
                player_id integer not null references players (id),
                review_id integer references reviews (id) on delete cascade
            );
            """),
    ];

    /// <summary>One in so many residents follows nobody back.</summary>
    private const int Aloof = 3;

    private static readonly TimeSpan followDelay = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan[] likeDelays = [TimeSpan.FromMinutes(1), TimeSpan.FromHours(3)];

    public void OnFollowed(Player follower, Player followed)
    {
        // The id decides, so a resident treats every follower alike: 9 % 3 is 0 and resident 9
        // does nothing, while resident 10 plans a follow.
        if (followed.IsResident && followed.Id % Aloof != 0)
            Plan(followDelay, followed, follower.Id, null);
    }

    public void OnReviewed(Review review)
    {
        // One resident is drawn for each delay, and both draws may hit the same one.
        foreach (var delay in likeDelays)
            Plan(delay, world.Random.Pick(world.Residents.All()), review.AuthorId, review.Id);
    }

    /// <summary>Does what has fallen due since the last look.</summary>
    public void RunErrands()
    {
        // Deleting and reading in one statement hands each errand out once, even if this runs
        // again straight away.
        var due = world.Database.Query(
            "delete from errands where due_at <= $1 returning due_at, resident_id, player_id, review_id",
            row => (Time: row.GetDateTime(0), Resident: row.GetInt32(1), Player: row.GetInt32(2), Review: row.IsDBNull(3) ? (int?)null : row.GetInt32(3)),
            world.Time.GetServerTime());
        // Returned rows come in no promised order. Likes and greetings bear the time they were
        // due, not the time of this call.
        foreach (var errand in due.OrderBy(errand => errand.Time))
        {
            var resident = world.Players.Find(errand.Resident)!;
            if (errand.Review is { } id)
                world.Community.Reviews.Like(resident, world.Community.Reviews.Find(id)!, errand.Time);
            else
                FollowBack(resident, world.Players.Find(errand.Player)!, errand.Time);
        }
    }

    private void Plan(TimeSpan delay, Player resident, int playerId, int? reviewId) => world.Database.Execute(
        "insert into errands (due_at, resident_id, player_id, review_id) values ($1, $2, $3, $4)",
        world.Time.GetServerTime() + delay, resident.Id, playerId, reviewId);

    private void FollowBack(Player resident, Player player, DateTime time)
    {
        var follows = world.Community.Follows;
        // Since the errand was planned, the player may have unfollowed, or the resident may have
        // come to follow them already.
        if (!follows.Has(player, resident) || follows.StatusOf(resident, player) != FollowStatus.NoFollow)
            return;
        follows.Add(resident, player);
        world.Community.Boards.Post(resident, player, world.Random.Pick(ResidentProfiles.Greetings), time);
    }
}
