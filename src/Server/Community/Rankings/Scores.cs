/*
 * Keeps one row of points for each ranking, term and entrant in SQLite and works places out when
 * they are asked for, so none is stored that could go stale. Add merges a battle's points into the
 * row by the ranking's own tally. Find counts the rows ahead of one entrant, while First numbers a
 * sorted list; both must break ties alike, or a player would see two different places. Before and
 * After step between terms by comparing their ids as text.
 */
using Server.State;

namespace Server.Community;

/// <summary>The points of every ranking and term. Of two with the same points the older account stands first.</summary>
internal sealed class Scores(Database database)
{
    /// <summary>
    /// Add inserts by position, so the column order of scores matters. The index has the order in
    /// which First lists the rows.
    /// </summary>
    public static readonly Migration[] Migrations =
    [
        new(
            "rankings",
            """
            create table scores (
                ranking integer not null,
                term text not null,
                entrant integer not null,
                points integer not null,
                primary key (ranking, term, entrant)
            ) without rowid;

            create index scores_by_place on scores (ranking, term, points desc, entrant);
            """),
        // Nothing reads this table any more.
        new(
            "rankings/moves",
            """
            create table score_moves (
                id integer primary key,
                ranking integer not null,
                entrant integer not null,
                term text not null,
                points integer not null,
                target text not null,
                target_points integer not null
            );
            """),
    ];

    /// <summary>
    /// 0 when there is no row; the primary key allows one at most.
    /// </summary>
    public int PointsOf(Ranking ranking, Term term, int entrant) =>
        database.Query("select points from scores where ranking = $1 and term = $2 and entrant = $3", row => row.GetInt32(0), ranking.Id, term.Id, entrant).SingleOrDefault();

    /// <summary>
    /// A missing row counts as 0 in Combine. With Tally.Best, a stored 3 and a new 5 give 5, and a
    /// 1 after that leaves 5.
    /// </summary>
    public void Add(Ranking ranking, Term term, int entrant, int points) =>
        database.Execute("insert or replace into scores values ($1, $2, $3, $4)", ranking.Id, term.Id, entrant, ranking.Combine(PointsOf(ranking, term, entrant), points));

    /// <summary>None for whoever has no points.</summary>
    public Score? Find(Ranking ranking, Term term, int entrant)
    {
        var points = PointsOf(ranking, term, entrant);
        // The second count includes the entrant's own row, so places begin at 1. With 50 points
        // for entrant 9 and 40 each for 3 and 7, entrant 7 gets 1 + 2 = 3.
        return points == 0 ? null : database.Query(
            """
            select (select count(*) from scores where ranking = $1 and term = $2 and points > $3)
                + (select count(*) from scores where ranking = $1 and term = $2 and points = $3 and entrant <= $4)
            """,
            row => new Score(row.GetInt32(0), entrant, points),
            ranking.Id, term.Id, points, entrant)[0];
    }

    public List<Score> First(Ranking ranking, Term term, int count)
    {
        // Counts up as rows are read, so places are right only in the order of the query.
        var place = 0;
        return database.Query(
            "select entrant, points from scores where ranking = $1 and term = $2 order by points desc, entrant limit $3",
            row => new Score(++place, row.GetInt32(0), row.GetInt32(1)),
            ranking.Id, term.Id, count);
    }

    /// <summary>The last earlier term in which anybody has points.</summary>
    public Term? Before(Ranking ranking, Term term) => FindTerm("select term from scores where ranking = $1 and term < $2 order by term desc limit 1", ranking, term);

    /// <summary>The first later one.</summary>
    public Term? After(Ranking ranking, Term term) => FindTerm("select term from scores where ranking = $1 and term > $2 order by term limit 1", ranking, term);

    /// <summary>
    /// Covers every term of the ranking. Those behind move up at once, as places are counted on
    /// reading.
    /// </summary>
    public void Remove(Ranking ranking, int entrant) => database.Execute("delete from scores where ranking = $1 and entrant = $2", ranking.Id, entrant);

    /// <summary>
    /// Without a row the id is null, which Parse turns into no term.
    /// </summary>
    private Term? FindTerm(string statement, Ranking ranking, Term term) =>
        Term.Parse(ranking.Period, database.Query(statement, row => row.GetString(0), ranking.Id, term.Id).SingleOrDefault());
}
