using Server.Battle.Rules;
using Server.Battle.Scripts;

namespace Server.Battle.Computer;

/// <summary>Takes what gains most at once. It knows no skill by name: it tries each on a copy and appraises what comes of it. It rolls the dice of the state that it is given.</summary>
internal static class GreedyPlay
{
    /// <summary>SP that is not put into elements ahead of need, for revivals and paid actions.</summary>
    private const int SpInReserve = 1;

    /// <summary>What it is worth that a unit could be revived.</summary>
    private const int SpareCopy = 220;

    /// <summary>What an element point costs beyond what it is worth.</summary>
    private const int PointPrice = 3;

    /// <summary>The percentage of its worth that a unit has for which no place is left from which it could fight.</summary>
    private const int Crowded = 20;

    /// <summary>The percentage of what an open skill gains at once that is taken to last.</summary>
    private const int Lasting = 140;

    /// <summary>Up to so much is added at random to the worth of a card and of a tile; else two decks would always fight the same battle.</summary>
    private const int CardWhim = 70;
    private const int TileWhim = 8;

    public static Choice Choose(BattleState state, int side) => Rank(state, side)[0].Choice;

    /// <summary>The choices worth a thought, the best first.</summary>
    public static List<(Choice Choice, int Worth)> Rank(BattleState state, int side)
    {
        var ranking = new List<(Choice Choice, int Worth)>();
        if (state.Aiming is { } use)
        {
            foreach (var tile in new Targeting(state, use).Options)
                Insert(ranking, new Choice.Aim(tile), Try(state, use, Tiles.Only(tile)));
        }
        else if (state.Actor is { } actor)
        {
            foreach (var action in Legal.Actions(state, side, actor.Tile))
                Insert(ranking, new Choice.Act(action.Skill.Id), TryBest(state, action));
        }
        else
        {
            RankPlacings(ranking, state, side, RankTiles(state, side).FirstOrDefault()?.Tile);
        }

        return ranking;
    }

    /// <summary>The summons of the waiting unit, the best first, with the fallen taken as revived where they will be.</summary>
    public static List<Choice.Place> RankTiles(BattleState state, int side)
    {
        var ranking = new List<(Choice.Place Choice, int Worth)>();
        if (state[side].Slot is null)
            return [];
        var revivals = Revive(state[side], new Choice.Place());
        foreach (var tile in state[side].Free)
            Insert(ranking, new Choice.Place(tile), Appraisal.Of(Preview(state, side, revivals with { Tile = tile }), side) + state.Dice.Below(TileWhim));
        return ranking.ConvertAll(entry => entry.Choice);
    }

    /// <summary>After those that are at least as good, so that the order of equals is that of the legal choices.</summary>
    private static void Insert<T>(List<(T Choice, int Worth)> ranking, T choice, int worth)
    {
        var place = ranking.Count;
        while (place > 0 && ranking[place - 1].Worth < worth)
            place--;
        ranking.Insert(place, (choice, worth));
    }

    private static int TryBest(BattleState state, SkillUse use)
    {
        var options = new Targeting(state, use).Options;
        var best = options.IsEmpty ? Try(state, use, options) : int.MinValue;
        foreach (var tile in options)
            best = Math.Max(best, Try(state, use, Tiles.Only(tile)));
        return best;
    }

    /// <summary>Plays a skill and the counters and close skills that answer it.</summary>
    private static int Try(BattleState state, SkillUse use, Tiles chosen)
    {
        var trial = state.Copy();
        trial.Due = [];
        new SkillPlay(trial, use, null).Run(chosen);
        foreach (var answer in trial.Due)
        {
            if (answer.Skill.Choosing is null)
                new SkillPlay(trial, answer, null).Run(Tiles.None);
        }

        return Appraisal.Of(trial, use.Side);
    }

    private static void RankPlacings(List<(Choice Choice, int Worth)> ranking, BattleState state, int side, int? tile)
    {
        var own = state[side];
        var basis = Revive(own, new Choice.Place(tile));
        var preview = Preview(state, side, basis);
        var before = Appraisal.Of(preview, side);
        Insert(ranking, Invest(own, basis), 0);
        foreach (var placing in Legal.WithEachCard(own, basis))
        {
            var price = Appraisal.Sp * own.Cards[placing.Card!.Value].Level + PointPrice * placing.Points.Sum;
            Insert(ranking, Invest(own, placing), WorthOfCard(preview, side, placing.Card.Value, before) - price + state.Dice.Below(CardWhim));
        }
    }

    private static int WorthOfCard(BattleState preview, int side, int index, int before)
    {
        var own = preview[side];
        var card = own.Cards[index];
        if (card.IsLegendary && (Fields(own, card) || Fields(preview[BattleState.Other(side)], card)))
            return 0;

        var worth = 0;
        foreach (var skill in card.Skills)
        {
            if (skill.Type == SkillType.Open)
                worth += (TryBest(preview, new SkillUse(side, index, skill)) - before) * Lasting / 100;
        }

        if (card.IsSpell || own.Living.Count == Tiles.Last)
            return worth;
        var hasCopy = own.FindInHand(card.BaseId, index + 1) is not null;
        return worth + WorthOfUnit(own, card) + (hasCopy ? SpareCopy : Fields(own, card) ? -SpareCopy : 0);
    }

    /// <summary>Once the front row is full, only range helps.</summary>
    private static int WorthOfUnit(Side own, Card card)
    {
        var fighting = Math.Min(card.Values.Range, Tiles.Rows) * Tiles.Width;
        return own.Living.Count < fighting || own.Free.Overlaps(Tiles.Row(0)) ? Appraisal.Of(card) : Appraisal.Of(card) * Crowded / 100;
    }

    private static bool Fields(Side side, Card card)
    {
        foreach (var tile in side.Taken)
        {
            if (side[tile].Card.BaseId == card.BaseId)
                return true;
        }

        return false;
    }

    private static Choice.Place Revive(Side own, Choice.Place placing)
    {
        if (own.Fallen.IsEmpty)
            return placing;
        foreach (var tile in own.Fallen.OrderByDescending(tile => own[tile].Card.Level))
            placing = Legal.WithRevival(own, placing, tile) ?? placing;
        return placing;
    }

    /// <summary>Spends what is over on rank-ups.</summary>
    private static Choice.Place Invest(Side own, Choice.Place placing)
    {
        foreach (var tile in own.Living)
        {
            var card = own[tile].Card;
            if (card.RankUpLevel is { } level && Legal.WithLevel(own, placing, card.Element, level) is { } raised && Legal.SpAfter(own, raised) >= SpInReserve)
                placing = raised;
        }

        return placing;
    }

    /// <summary>The field as it would be after the summon and the revivals.</summary>
    private static BattleState Preview(BattleState state, int side, Choice.Place placing)
    {
        var preview = state.Copy();
        Referee.Place(preview[side], placing);
        return preview;
    }
}
