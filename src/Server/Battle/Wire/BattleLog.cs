/*
 * Tells each moment of a playthrough as numbered lines in Japanese and English. Of is the way in:
 * it has Tell choose the wording by the kind of step, numbers the lines and keeps them for later
 * calls. All wording goes through Line, which fills both languages at once, so a Phrase can be a
 * word inside another Phrase. Levels, life and units on tiles are read from the state after the
 * moment, while names come from the playthrough's current state by index.
 */
using Server.Battle.Rules;
using Server.Battle.Scripts;
using Server.Cards;

namespace Server.Battle.Wire;

/// <summary>
/// The lines of a battle's log. The game puts in "You" or "Your opponent" and each side's colour, so the English is in the past tense, which suits both.
/// </summary>
internal sealed class BattleLog(Match match, Playthrough play)
{
    /// <summary>
    /// The entry at index i holds the lines of play.Moments[i]. A step that has nothing to tell
    /// gets an empty list, so that the indexes stay in step.
    /// </summary>
    private readonly List<IReadOnlyList<LogLine>> steps = [];
    /// <summary>
    /// The number of the last line told. It runs on across steps and is raised before use, so the
    /// first line gets 1.
    /// </summary>
    private int lines;

    /// <summary>
    /// The step has to be one that the playthrough already has, since its moment is looked up by
    /// index.
    /// </summary>
    public IReadOnlyList<LogLine> Of(int step)
    {
        // Tells all earlier steps first, so that numbering does not depend on which step is asked
        // for first. If step 0 has one line and step 1 none, the first line of step 2 gets 2 even
        // when step 2 is asked for at once. The list is filled on the spot, because enumerating
        // the query again would count the lines again.
        while (steps.Count <= step)
            steps.Add([.. Tell(play.Moments[steps.Count]).Select(line => new LogLine(++lines, line))]);
        return steps[step];
    }

    /// <summary>Puts the words into the places of both languages.</summary>
    private static Phrase Line(string japanese, string english, params object[] words) => new(
        string.Format(null, japanese, Array.ConvertAll(words, word => (word as Phrase)?.Japanese ?? word)),
        string.Format(null, english, Array.ConvertAll(words, word => (word as Phrase)?.English ?? word)));

    /// <summary>
    /// Steps without an arm here, such as Step.ActionAsked, fall through to no lines.
    /// </summary>
    private IEnumerable<Phrase> Tell(Moment moment) => moment.Step switch
    {
        Step.TurnBegan or Step.BattleJoined => [Line("― ターン{0} ―", "— Turn {0} —", moment.After.Turn)],
        Step.Placed placed => BattleState.Sides.SelectMany(side => TellPlacing(side, placed.Placings[side], moment.After[side])),
        Step.CardsOpened opened => opened.Cards.Select(TellOpening),
        Step.RankedUp ranked => ranked.Cards.Select(card => Line("{0}がランクアップした。", "{0} ranked up.", Name(card))),
        Step.UnitRemoved removed =>
        [
            Line("{0}は墓地へ送られた。", "{0} went to the cemetery.", Name(removed.Unit)),
            .. TellLifeLost(removed.Unit.Side, removed.Shield, moment.After),
        ],
        Step.SkillBegan began => [Line("{0}の「{1}」", "{0} used {1}.", Owner(began.Use), began.Use.Skill.Name)],
        Step.ClauseDone done => done.Changes.SelectMany(change => TellChange(done, change, moment.After)),
        Step.SkillEnded ended => TellFallen(ended.Use.Side, ended.OwnFallen, moment.After).Concat(TellFallen(BattleState.Other(ended.Use.Side), ended.OtherFallen, moment.After)),
        Step.TurnEnded ended => ended.Crowded.Select(card => Line("空いたマスがなく、{0}は墓地へ送られた。", "{0} found no free tile and went to the cemetery.", Name(card))),
        Step.Ended ended => [TellEnd(ended.Outcome, moment.After)],
        _ => [],
    };

    /// <summary>Why the battle has ended. The game shows this line with the result, which says who has won.</summary>
    private Phrase TellEnd(Outcome outcome, BattleState end)
    {
        // Without a winner both sides have the same life, so side 0 speaks for both.
        if (outcome.Winner is not { } winner)
            return Line("ターン{0}の終わりに、残りライフが{1}で並んだ。", "Both sides had {1} life left at the end of turn {0}.", end.Turn, end[0].Life);
        var loser = BattleState.Other(winner);
        // The order of the TimeUp arms matters. A last choice of Concede means that the loser
        // stayed away, which can also happen in the last turn, so it is tested before the turn
        // limit. The final arm takes an end by time before that limit.
        return outcome.Reason switch
        {
            EndReason.LeaderBroken => TellLastLife(loser),
            EndReason.GivenUp => Line("{0}は降参した。", "{0} gave up.", Leader(loser)),
            EndReason.TimeUp when play.Choices is [.., (_, Choice.Concede)] => Line("{0}から長いあいだ応答がなかった。", "{0} stayed away for too long.", Leader(loser)),
            EndReason.TimeUp when end.Turn == end.TurnLimit =>
                Line("ターン{2}の終わりに、{0}のライフが{1}残っていた。", "{0} still had {1} life at the end of turn {2}.", Leader(winner), end[winner].Life, end.Turn),
            EndReason.TimeUp => Line("ターン{1}の終わりに、{0}のライフのほうが多く残っていた。", "{0} had more life left at the end of turn {1}.", Leader(winner), end.Turn),
        };
    }

    /// <summary>
    /// The last moment is the end itself, so the blow that caused it is the one before. Only a
    /// removed unit or a clause can take the last life; any other step there throws.
    /// </summary>
    private Phrase TellLastLife(int loser) => play.Moments[^2].Step switch
    {
        Step.UnitRemoved removed =>
            Line("倒れた{1}が復活しなかったため、{0}は最後のライフを失った。", "{0} lost the last life because {1} fell and was not revived.", Leader(loser), Name(removed.Unit)),
        Step.ClauseDone done => Line("{0}は{1}に最後のライフをうばわれた。", "{0} lost the last life to {1}.", Leader(loser), Owner(done.Use)),
        var step => throw new NotSupportedException($"{step} breaks no leader"),
    };

    /// <summary>
    /// Tells the summoning first, then the revivals, then the raised elements.
    /// </summary>
    private IEnumerable<Phrase> TellPlacing(int side, Choice.Place placing, Side after)
    {
        // The index of the summoned card is read from the unit that stands on the chosen tile
        // after the placing.
        if (placing.Tile is { } tile)
            yield return Line("{0}は{1}を召喚した。", "{0} summoned {1}.", Leader(side), Name(new CardOfSide(side, after[tile].Index)));
        foreach (var revival in placing.Revivals)
            yield return Line("{0}は{1}を復活させた。", "{0} revived {1}.", Leader(side), Name(new CardOfSide(side, revival.Card)));
        // Points are what was added, while the line names the level reached: one point on level 2
        // is told as level 3.
        foreach (var element in ElementLevels.Elements.Where(element => placing.Points[element] > 0))
            yield return TellElement(side, element, after);
    }

    private Phrase TellElement(int side, Element element, Side after) =>
        Line("{0}の{1}のレベルが{2}になった。", "{0} raised {1} to level {2}.", Leader(side), element.Name, after.Elements[element]);

    /// <summary>
    /// Any batting other than None is told as a clash, in which the card goes to the cemetery
    /// instead of being opened.
    /// </summary>
    private Phrase TellOpening(OpenedCard opened) => opened.Batting == Batting.None
        ? Line("{0}は{1}をオープンした。", "{0} opened {1}.", Leader(opened.Card.Side), Name(opened.Card))
        : Line("{0}は同じカードとかさなり、墓地へ送られた。", "{0} clashed with its double and went to the cemetery.", Name(opened.Card));

    /// <summary>
    /// The loss is told as exactly 1 life, with the total that is left after the step.
    /// </summary>
    private IEnumerable<Phrase> TellLifeLost(int side, int? shield, BattleState after)
    {
        yield return Line("{0}はライフを1失った。（残り{1}）", "{0} lost 1 life ({1} left).", Leader(side), after[side].Life);
        // A shield is told as broken only if its own life is now 0. Without a shield index there
        // is no second line.
        if (shield is { } index && after[side].LifeOfShield(index) == 0)
            yield return Line("{0}が割れた。", "{0} broke.", Colour(side, after[side].Shields[index].Name));
    }

    /// <summary>
    /// The fallen units still have to stand on their tiles in the given state, since their cards
    /// are looked up there.
    /// </summary>
    private IEnumerable<Phrase> TellFallen(int side, Tiles tiles, BattleState after) =>
        tiles.Select(tile => Line("{0}は倒れた。", "{0} fell.", Name(new CardOfSide(side, after[side][tile].Index))));

    /// <summary>
    /// The meaning of change.Card depends on the effect: the shield for Strike, or null if none was
    /// hit, the element's number for RaiseElement, and the card's index where Card() is used.
    /// </summary>
    private IEnumerable<Phrase> TellChange(Step.ClauseDone done, Change change, BattleState after)
    {
        // Losses come as negative amounts and are turned round for the text: an amount of -30 is
        // told as 30 damage.
        return done.Clause.Effect switch
        {
            Effect.Strike => TellLifeLost(done.Side, change.Card, after),
            Effect.RaiseElement => [TellElement(done.Side, (Element)change.Card!.Value, after[done.Side])],
            Effect.GainSp => [Line("{0}はSPを{1}得た。", "{0} gained {1} SP.", Leader(done.Side), change.Amount)],
            Effect.LoseSp => [Line("{0}はSPを{1}失った。", "{0} lost {1} SP.", Leader(done.Side), -change.Amount)],
            Effect.Damage or Effect.Pierce => [Line("{0}は{1}ダメージを受けた。", "{0} took {1} damage.", Card(), -change.Amount)],
            Effect.Heal => [Line("{0}のHPが{1}回復した。", "{0} regained {1} HP.", Card(), change.Amount)],
            Effect.At => [TellValue("AT")],
            Effect.Df => [TellValue("DF")],
            Effect.Agi => [TellValue("AGI")],
            Effect.Range => [TellValue("RNG")],
            Effect.MaxHp => [TellValue("HP")],
            Effect.Move => [Line("{0}は移動した。", "{0} moved.", Card())],
            Effect.ReturnToHand => [Line("{0}は手札に戻った。", "{0} returned to the hand.", Card())],
            Effect.Discard => [Line("{0}は手札から墓地へ送られた。", "{0} went from the hand to the cemetery.", Card())],
            Effect.Recall => [Line("{0}が墓地から戻った。", "{0} returned from the cemetery.", Card())],
        };

        // Called only by the arms that speak of a card, so a Strike without a shield never reaches
        // the null here.
        Phrase Card() => Name(new CardOfSide(done.Side, change.Card!.Value));

        // The sign of the change picks the wording, and 0 counts as a loss. The English puts the
        // amount before the value's name, hence {2} before {1}.
        Phrase TellValue(string value) => change.Amount > 0
            ? Line("{0}の{1}が{2}上がった。", "{0} gained {2} {1}.", Card(), value, change.Amount)
            : Line("{0}の{1}が{2}下がった。", "{0} lost {2} {1}.", Card(), value, -change.Amount);
    }

    /// <summary>
    /// The owner's number is an index into the shields or into the cards, depending on IsOfShield.
    /// </summary>
    private Phrase Owner(SkillUse use) => use.IsOfShield ? Colour(use.Side, play.State[use.Side].Shields[use.Owner].Name) : Name(new CardOfSide(use.Side, use.Owner));

    private Phrase Name(CardOfSide card) => Colour(card.Side, play.State[card.Side].Cards[card.Index].Name);

    /// <summary>
    /// Puts in a mark instead of a name, because the same line reads differently for each player
    /// and for a spectator; LogLine replaces it.
    /// </summary>
    private Phrase Leader(int side) => Colour(side, LogLine.MarkOf(match.Seats[side]));

    /// <summary>
    /// With seat key 7 this opens with &lt;color=[user_id7]&gt;. LogLine.ForDialog strips these
    /// tags again.
    /// </summary>
    private Phrase Colour(int side, object name) => Line("<color=[user_id{0}]>{1}</color>", "<color=[user_id{0}]>{1}</color>", match.Seats[side].Key, name);
}
