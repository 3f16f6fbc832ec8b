using Server.State;

namespace Server.Community;

/// <summary>The points of every ranking and term. Of two with the same points the older account stands first.</summary>
internal sealed class Scores(Database database)
{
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

    public int PointsOf(Ranking ranking, Term term, int entrant) =>
        database.Query("select points from scores where ranking = $1 and term = $2 and entrant = $3", row => row.GetInt32(0), ranking.Id, term.Id, entrant).SingleOrDefault();

    public void Add(Ranking ranking, Term term, int entrant, int points) =>
        Set(ranking, term, entrant, ranking.Combine(PointsOf(ranking, term, entrant), points));

    /// <summary>None for whoever has no points.</summary>
    public Score? Find(Ranking ranking, Term term, int entrant)
    {
        var points = PointsOf(ranking, term, entrant);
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

    /// <summary>Removes all points of a term and of later ones, and answers them.</summary>
    public List<(Term Term, int Entrant, int Points)> TakeFrom(Ranking ranking, Term first) => database.Query(
        "delete from scores where ranking = $1 and term >= $2 returning term, entrant, points",
        row => (Term.Parse(ranking.Period, row.GetString(0))!.Value, row.GetInt32(1), row.GetInt32(2)),
        ranking.Id, first.Id);

    /// <summary>Counts points of one term in another, until <see cref="MoveBack"/>.</summary>
    public void Move(Ranking ranking, int entrant, Term term, int points, Term target)
    {
        database.Execute(
            "insert into score_moves values (null, $1, $2, $3, $4, $5, $6)",
            ranking.Id, entrant, term.Id, points, target.Id, PointsOf(ranking, target, entrant));
        Add(ranking, target, entrant, points);
    }

    /// <summary>Undoes the moves of an entrant that fit, the last one first, and answers them. What has come to the points since goes with them.</summary>
    public List<(Term Term, Term Target)> MoveBack(int entrant, DateTime now, Func<Ranking, Term, bool> fits)
    {
        var undone = new List<(Term Term, Term Target)>();
        var moves = database.Query(
            "delete from score_moves where entrant = $1 and term <= $2 returning id, ranking, term, points, target, target_points",
            row => (Id: row.GetInt32(0), Ranking: row.GetInt32(1), Term: row.GetString(2), Points: row.GetInt32(3), Target: row.GetString(4), TargetPoints: row.GetInt32(5)),
            entrant, new Term(Period.Day, now).Id);
        foreach (var move in moves.OrderByDescending(move => move.Id))
        {
            // Only another version may know the ranking.
            if (Ranking.Find(move.Ranking) is not { } ranking || Term.Parse(ranking.Period, move.Target) is not { } target || !fits(ranking, target))
                continue;
            var term = Term.Parse(ranking.Period, move.Term)!.Value;
            var present = PointsOf(ranking, target, entrant);
            var isUntouched = present == ranking.Combine(move.TargetPoints, move.Points);
            Set(ranking, term, entrant, isUntouched ? move.Points : ranking.Tally == Tally.Sum ? present - move.TargetPoints : present);
            Set(ranking, target, entrant, move.TargetPoints);
            undone.Add((term, target));
        }

        return undone;
    }

    public void Remove(Ranking ranking, int entrant) => database.Execute("delete from scores where ranking = $1 and entrant = $2", ranking.Id, entrant);

    private void Set(Ranking ranking, Term term, int entrant, int points)
    {
        if (points > 0)
            database.Execute("insert or replace into scores values ($1, $2, $3, $4)", ranking.Id, term.Id, entrant, points);
        else
            database.Execute("delete from scores where ranking = $1 and term = $2 and entrant = $3", ranking.Id, term.Id, entrant);
    }

    private Term? FindTerm(string statement, Ranking ranking, Term term) =>
        Term.Parse(ranking.Period, database.Query(statement, row => row.GetString(0), ranking.Id, term.Id).SingleOrDefault());
}
