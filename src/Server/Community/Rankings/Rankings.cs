using Server.Battle;
using Server.Economy;
using Server.Residents;
using Server.State;

namespace Server.Community;

/// <summary>Books ranked battles into every ranking that counts them, and pays the prizes of terms that have ended.</summary>
internal sealed class Rankings(World world)
{
    private readonly Scores scores = new(world.Database);

    /// <summary>With all that the residents have played up to now.</summary>
    public Scores Scores
    {
        get
        {
            ResidentBouts.CatchUp(world, scores);
            return scores;
        }
    }

    public Term PresentTerm(Ranking ranking) => new(ranking.Period, world.Time.GetServerTime());

    public void Hear(Player player, Deed deed)
    {
        if (deed is not BattleFought { Match.Type: BattleType.VersusRate } battle)
            return;
        var standing = world.Documents.Load<Standing>(player.Id);
        Book(new Bout(player, standing, battle.Result == BattleResult.Win, battle.BattlePointsGained, battle.MainElement, battle.ShieldsBroken, battle.Conflicts, battle.SpellsPlayed));
        UpdatePlaces(player, standing);
    }

    public void Book(Bout bout)
    {
        var table = Scores;
        var open = world.Documents.Load<Entries>(bout.Player.Id).Open;
        bout = bout with { GuildId = world.Guilds.MembershipOf(bout.Player)?.GuildId };
        foreach (var ranking in Ranking.All.Where(ranking => ranking.Points(bout) > 0))
        {
            var (term, entrant) = (PresentTerm(ranking), ranking.EntrantOf(bout));
            table.Add(ranking, term, entrant, ranking.Points(bout));

            // Whoever changes guilds within a month gets the prize of the last one alone.
            open.RemoveAll(entry => entry.RankingId == ranking.Id && entry.Begin == term.Begin);
            open.Add(new(ranking.Id, term.Begin, entrant));
        }
    }

    /// <summary>The player's standing with the battle points of the present month, which begins at 0.</summary>
    public Standing UpdatePoints(Player player)
    {
        var standing = world.Documents.Load<Standing>(player.Id);
        standing.BattlePoint = Scores.PointsOf(Ranking.Monthly, PresentTerm(Ranking.Monthly), player.Id);
        return standing;
    }

    /// <summary>The same with their places, which move as others play.</summary>
    public Standing UpdateStanding(Player player)
    {
        var standing = UpdatePoints(player);
        UpdatePlaces(player, standing);
        return standing;
    }

    /// <summary>Brings a player who comes home up to date: their standing, and once for every ended term its prize.</summary>
    public void Settle(Player player)
    {
        var entries = world.Documents.Load<Entries>(player.Id);
        if (entries.Open.Count == 0)
            return;
        UpdateStanding(player);
        foreach (var entry in entries.Open.ToList())
        {
            // Only another version may know it.
            if (Ranking.Find(entry.RankingId) is not { } ranking)
                continue;
            var term = new Term(ranking.Period, entry.Begin);
            if (term.End > world.Time.GetServerTime())
                continue;
            entries.Open.Remove(entry);
            entries.Unseen.Add(ranking.Id);
            if (scores.Find(ranking, term, entry.Entrant) is { } score)
                Pay(player, ranking, score.Place);
        }
    }

    /// <summary>Takes a dissolved guild out of the rankings.</summary>
    public void ForgetGuild(int guildId) => Scores.Remove(Ranking.Guilds, guildId);

    private void UpdatePlaces(Player player, Standing standing)
    {
        standing.Position = scores.Find(Ranking.Monthly, PresentTerm(Ranking.Monthly), player.Id)?.Place ?? 0;
        standing.RatingPosition = scores.Find(Ranking.Season, PresentTerm(Ranking.Season), player.Id)?.Place ?? 0;
    }

    private void Pay(Player player, Ranking ranking, int place)
    {
        var prize = ranking.Prizes.FirstOrDefault(prize => prize.From <= place && place <= prize.To)?.Rewards ?? [];
        world.Presents.Send(
            player,
            new($"ランキング「{ranking.Name.Japanese}」{place}位の報酬", $"For place {place} in the ranking \"{ranking.Name.English}\""),
            prize.Where(reward => reward.Kind != RewardKind.Title || world.Ledger.Count(player, reward.Kind, reward.MasterId) == 0));
    }
}
