using Server.Battle;
using Server.Cards;
using Server.Community;
using Server.State;

namespace Server.Residents;

/// <summary>
/// The ranked battles that residents fight while nobody watches. Only their results are drawn; these earn what a person's do.
/// Each resident plays at one hour of the day, so what they have played by a time is the same however often anybody has looked.
/// </summary>
internal sealed class ResidentBouts(World world, DateTime since, DateTime now)
{
    public static readonly Migration[] Migrations = [new("residents/bouts", "create table resident_bouts (id integer primary key, played_until text not null)")];

    /// <summary>On their busiest day a resident fights as many battles as their grade, and more by their nature, of which each is twice as busy as the one before.</summary>
    private const int Natures = 7;

    /// <summary>So many more hours are drawn than a day has; these play at midnight, so that no term begins empty.</summary>
    private const int EarlyHours = 4;

    private const int UsualRating = 1520;
    private const double WeakestOdds = 0.4;
    private const double OddsPerRank = 0.02;

    private readonly Dictionary<(int Ranking, Term Term, int Entrant), int> points = [];

    public static void CatchUp(World world, Scores scores)
    {
        var time = world.Time.GetServerTime();
        var now = time.Date.AddHours(time.Hour);
        var last = world.Database.Query("select played_until from resident_bouts", row => (DateTime?)row.GetDateTime(0)).SingleOrDefault();
        if (last >= now)
            return;
        world.Database.Execute("insert or replace into resident_bouts values (1, $1)", now);

        // A new world has a past: all of the last month, and the last week of the last season.
        var past = new[] { new Term(Period.Month, now).Previous.Begin, new Term(Period.Season, now).Begin.AddDays(-7) }.Min();
        new ResidentBouts(world, last ?? past.AddHours(-1), now).Play(scores, last is not null);
    }

    private void Play(Scores scores, bool wasVisited)
    {
        foreach (var resident in world.Residents.All())
            PlayDays(resident);

        // Nobody asks for older terms, unless they took part in them.
        foreach (var ((id, term, entrant), sum) in points)
        {
            if (term.Begin >= new Term(term.Period, now).Previous.Begin || (wasVisited && term.Begin <= since))
                scores.Add(Ranking.Find(id)!, term, entrant, sum);
        }
    }

    private void PlayDays(Player resident)
    {
        var (standing, profile) = (world.Documents.Load<Standing>(resident.Id), world.Documents.Load<Profile>(resident.Id));
        var guildId = world.Guilds.MembershipOf(resident)?.GuildId;
        var cards = world.Documents.Load<DeckList>(resident.Id).Decks[0].Cards.Values;
        var element = cards.Where(world.Tables.Cards.ContainsKey).CountBy(id => world.Tables.Cards[id].Element).OrderByDescending(count => count.Value).FirstOrDefault().Key;
        var zeal = standing.Grade + (1 << resident.Id % Natures) / 2;
        var (nextSeason, lastSeason) = (new Term(Period.Season, since).End, new Term(Period.Season, now).Previous.Begin);
        for (var day = since.Date; day <= now; day = day.AddDays(1))
        {
            // Nobody asks for the seasons between. Where the clock has jumped ahead, there may be thousands.
            if (day >= nextSeason && day < lastSeason)
                day = lastSeason;
            var random = new Random(DateOnly.FromDateTime(day).DayNumber * 1009 + resident.Id * resident.Id * 31);
            var time = day.AddHours(Math.Max(random.Next(-EarlyHours, 24), 0));
            if (time <= since || time > now)
                continue;
            world.Community.Profiles.See(resident, time);
            resident.Level = Math.Max(resident.Level, LevelAfter(profile));
            for (var battles = random.Next(zeal + 1); battles > 0; battles--)
                Count(Fight(resident, standing, profile, element, random) with { GuildId = guildId }, time);
        }
    }

    private static int LevelAfter(Profile profile)
    {
        var wins = profile.CountOf(Feat.RankedWins);
        return Player.LevelAfter(Settlement.VersusExperience * (wins + (profile.RankedBattles - wins) / Settlement.Consolation));
    }

    private static Bout Fight(Player resident, Standing standing, Profile profile, Element element, Random random)
    {
        var before = standing.Copy();
        var isWin = random.NextDouble() < WeakestOdds + OddsPerRank * standing.Rank;
        var result = isWin ? BattleResult.Win : BattleResult.Lose;

        // With empty gauges they keep their rank, so that every rank has opponents.
        (standing.Wins, standing.Losses) = (0, 0);
        Ladder.Book(standing, result, hasConceded: false, new Standing { RatingPoint = UsualRating });
        profile.Book(result, standing);

        // The standing takes its points from the month's ranking; a battle that is being settled must not find these among its own.
        var gained = standing.BattlePoint - before.BattlePoint;
        standing.BattlePoint = before.BattlePoint;
        return new Bout(resident, standing, isWin, gained, element, isWin ? Deck.ShieldSlots : random.Next(Deck.ShieldSlots), random.Next(3), random.Next(4));
    }

    private void Count(Bout bout, DateTime time)
    {
        foreach (var ranking in Ranking.All)
        {
            if (ranking.Points(bout) is not (> 0 and var gained))
                continue;
            var key = (ranking.Id, new Term(ranking.Period, time), ranking.EntrantOf(bout));
            points[key] = ranking.Combine(points.GetValueOrDefault(key), gained);
        }
    }
}
