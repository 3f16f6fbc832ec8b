/*
 * Answers for the rankings: the leaders of each, the rookies of this week and the last, and one
 * ranking in detail for a chosen term. Describe turns scores into a dictionary keyed by place,
 * with guild rows for the guild ranking and player rows otherwise. The ranking inside one's own
 * guild is not read as a list of its own but worked out from the members' monthly points. Rookies
 * and Detail also take the ranking's id off the player's unseen entries.
 */
using Server.Community;
using Server.State;

namespace Server.Api;

/// <summary>The rankings, term by term.</summary>
internal static class RankingApi
{
    private const int Leaders = 3;

    public static void AddTo(ApiRoutes api)
    {
        api.Add("ranking/index", Index);
        api.Add("ranking/rookie", Rookies);
        api.Add("ranking/detail/{id}", call => Detail(call, null));
        api.Add("ranking/detail/{id}/{term}", call => Detail(call, call.Text("term")));
    }

    private static object Index(Call call)
    {
        var rankings = call.World.Community.Rankings;
        var scores = rankings.Scores;
        return new { ranking = Ranking.All.ToDictionary(one => one.Id, one => Describe(call, one, scores.First(one, rankings.PresentTerm(one), Leaders))) };
    }

    private static object Rookies(Call call)
    {
        var (rankings, rookies) = (call.World.Community.Rankings, Ranking.Rookies);
        var week = rankings.PresentTerm(rookies);
        call.Load<Entries>().Unseen.Remove(rookies.Id);
        return new
        {
            ranking = new[] { week, week.Previous }.Select(term => new
            {
                date = term.Id,
                begin_date = term.Begin,
                end_date = LastSecond(term),
                ranking = Describe(call, rookies, rankings.Scores.First(rookies, term, Leaders)),
            }).ToList(),
        };
    }

    private static object Detail(Call call, string? termId)
    {
        var (id, rankings) = (call.Number("id"), call.World.Community.Rankings);
        var isInGuild = id == Ranking.InGuildId;
        // The in-guild ranking goes by the monthly one's name, period and terms, but keeps its own
        // id in the answer.
        var ranking = isInGuild ? Ranking.Monthly : Ranking.Find(id) ?? throw NoSuchRanking();
        var present = rankings.PresentTerm(ranking);
        // Without a term id the present term is meant. An id that gives no term, or a term that
        // begins after the present one, is refused like an unknown ranking.
        if ((termId is null ? present : Term.Parse(ranking.Period, termId)) is not { } term || term.Begin > present.Begin)
            throw NoSuchRanking();

        var scores = rankings.Scores;
        var membership = call.World.Guilds.MembershipOf(call.Player);
        var guildId = membership?.GuildId;
        var guildName = ranking == Ranking.Guilds ? membership?.GuildName : null;
        var listed = isInGuild ? AmongMembers(call, scores, term, guildId) : scores.First(ranking, term, Page.Longest);
        // In the guild ranking the entrant is a guild, otherwise a player. Someone without a guild
        // is looked up there as 0.
        var own = isInGuild ? listed.Find(score => score.Entrant == call.Player.Id) : scores.Find(ranking, term, ranking == Ranking.Guilds ? guildId ?? 0 : call.Player.Id);
        call.Load<Entries>().Unseen.Remove(id);
        // A guild without a score still gets a myself row, with its name and zeros for position
        // and points. From an earlier term, next_term_id falls back to the present term when After
        // finds none.
        return new
        {
            ranking_id = id,
            term_id = term.Id,
            name = call.Player.Choose(ranking.Name),
            begin_date = term.Begin,
            end_date = LastSecond(term),
            previous_term_id = scores.Before(ranking, term)?.Id,
            next_term_id = term == present ? null : (scores.After(ranking, term) ?? present).Id,
            ranking = Describe(call, ranking, listed),
            myself = own is null && guildName is null ? null : new { position = own?.Place ?? 0, point = own?.Points ?? 0, name = guildName },
            reward = (isInGuild ? [] : ranking.Prizes).Select(prize => new
            {
                position = new { from = prize.From, to = prize.To },
                rewards = call.World.Ledger.Describe(call.Player, prize.Rewards),
            }),
        };
    }

    /// <summary>
    /// Ties go to the lower id and still get places of their own: players 1, 2 and 3 with 50, 80
    /// and 50 points come out as 2, 1, 3 in places 1 to 3. Without a guild the list is empty.
    /// </summary>
    private static List<Score> AmongMembers(Call call, Scores scores, Term term, int? guildId) =>
    [
        .. (guildId is { } id ? call.World.Guilds.MembersOf(id).Select(member => member.PlayerId) : [])
            .Select(member => new Score(0, member, scores.PointsOf(Ranking.Monthly, term, member)))
            .OrderByDescending(score => score.Points).ThenBy(score => score.Entrant)
            .Select((score, i) => score with { Place = i + 1 }),
    ];

    /// <summary>
    /// Places must be distinct here, as ToDictionary throws on a repeated key.
    /// </summary>
    private static Dictionary<int, object> Describe(Call call, Ranking ranking, List<Score> scores) =>
        scores.ToDictionary(score => score.Place, score => ranking == Ranking.Guilds ? DescribeGuild(call, score) : DescribePlayer(call, score));

    /// <summary>
    /// A guild that is not found keeps its row, with an empty name.
    /// </summary>
    private static object DescribeGuild(Call call, Score score) =>
        new { open_id = "", guild_id = $"{score.Entrant}", name = call.World.Guilds.Find(score.Entrant)?.Name ?? "", point = score.Points };

    private static object DescribePlayer(Call call, Score score)
    {
        var player = call.Players.Find(score.Entrant)!;
        var standing = call.World.Documents.Load<Standing>(player.Id);
        return new
        {
            open_id = player.OpenId,
            name = player.Name,
            plate_id = player.PlateId,
            level = player.Level,
            rank = new { grade = standing.Grade, level = standing.GradeLevel },
            point = score.Points,
        };
    }

    /// <summary>
    /// End is treated as the first moment after the term: an End at midnight is told as 23:59:59 of
    /// the day before.
    /// </summary>
    private static DateTime LastSecond(Term term) => term.End.AddSeconds(-1);

    private static Refusal NoSuchRanking() => new("そのランキングはありません。", "There is no such ranking.");
}
