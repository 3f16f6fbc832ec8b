/*
 * Moves a battle on by changing the given BattleState in place. Take applies one choice, then
 * PlayOn loops: skills that are due go first, and when none is left PlayStage plays the current
 * stage and sets the one to follow. The loop rests once a side has to choose or there is an
 * outcome. All progress lives in the state, so a referee over a copy can play on from there.
 * Listeners read that same state while a step is told, so the order of changes and tell calls
 * decides what each step shows.
 */
using Server.Battle.Scripts;

namespace Server.Battle.Rules;

/// <summary>Plays the rules: takes a choice and changes the state, step by step, until the next choice is needed or the battle is over.</summary>
/// <param name="tell">Hears each step, with the state as it is after it. Whoever only tries choices out leaves it away.</param>
internal readonly struct Referee(BattleState state, Action<Step>? tell = null)
{
    private static RuleNumbers Numbers => RuleNumbers.Standard;

    /// <summary>Plays from a fresh set-up to the first choice.</summary>
    public void Begin() => PlayOn();

    /// <param name="side">Who has chosen.</param>
    /// <param name="choice">One that <see cref="Legal.Allows"/>; it is not checked again.</param>
    public void Take(int side, Choice choice)
    {
        switch (choice)
        {
            case Choice.Place placing:
                // Only noted here. Both placings are carried out together at Stage.Place, once
                // neither side is awaited.
                state[side].Placing = placing;
                break;
            case Choice.Act action:
                var tile = state.Actor!.Value.Tile;
                // A set Actor makes Awaits true, and PlayOn would stop at once. The tile is
                // therefore read first and the actor cleared.
                state.Actor = null;
                // The use is looked up by skill id among the legal actions, so an action that
                // Legal does not allow would find null here.
                BeginSkill(Legal.Actions(state, side, tile).Find(use => use.Skill.Id == action.Skill)!);
                break;
            case Choice.Aim aim:
                var aiming = state.Aiming!;
                state.Aiming = null;
                new SkillPlay(state, aiming, tell).Run(Tiles.Only(aim.Tile));
                break;
            case Choice.Concede concession:
                state.Outcome = new Outcome(BattleState.Other(side), concession.Reason);
                break;
        }

        PlayOn();
    }

    /// <summary>Pays for a placing and carries it out, but for its card, which stays hidden until both are opened.</summary>
    public static void Place(Side side, Choice.Place placing)
    {
        PlaceAhead(side, placing);
        foreach (var revival in placing.Revivals)
            side.Summon(revival.Card, side.FindTile(revival.Card)!.Value);
    }

    /// <summary>Does as <see cref="Place"/> what a game shows its player as soon as they have chosen. Those whom they revive rise later, for both to see.</summary>
    public static void PlaceAhead(Side side, Choice.Place placing)
    {
        // SpAfter works from the SP as it stands, so this must run once per placing: with 5 SP, 2
        // points and a card of level 1, 2 SP are left, and a second call would charge the 3 again.
        side.Sp = Legal.SpAfter(side, placing);
        side.Elements += placing.Points;
        if (placing.Tile is { } tile)
            side.Summon(side.Slot!.Value, tile);
        // All the fallen are marked first and the revived ones cleared after, so the order
        // matters. RemoveFallen takes only marked units; one that falls later in the turn without
        // the mark stays on its tile.
        foreach (var fallen in side.Fallen)
            side[fallen].IsAbandoned = true;
        foreach (var revival in placing.Revivals)
        {
            side[side.FindTile(revival.Card)!.Value].IsAbandoned = false;
            side.Send(revival.Copy, Zone.Cemetery);
        }
    }

    private void PlayOn()
    {
        // Due skills are played one at a time before the next stage, so what a stage has made due
        // takes effect before the following stage looks at the state. An outcome stops the rest,
        // even with skills still due.
        while (state.Outcome is null && !state.Awaits(0) && !state.Awaits(1))
        {
            if (state.Due.IsEmpty)
                PlayStage();
            else
                PlayDueSkill();
        }

        // Tells of the end whatever brought it about, be it a concession, a broken leader or the
        // turn limit. Legal allows no choice once there is an outcome, so legal play gets here
        // with one only once.
        if (state.Outcome is { } outcome)
            tell?.Invoke(new Step.Ended(outcome));
    }

    private void PlayStage()
    {
        switch (state.Stage)
        {
            case Stage.BeginTurn:
                // With Stage.Place set and no placing made, Awaits is true for both sides, which
                // halts PlayOn until each has placed.
                Enter(Phase.Placing, Stage.Place);
                tell?.Invoke(new Step.TurnBegan());
                break;
            case Stage.Place:
                Enter(Phase.Placing, Stage.OpenCards);
                Place(state[0], state[0].Placing!);
                Place(state[1], state[1].Placing!);
                tell?.Invoke(new Step.Placed([state[0].Placing!, state[1].Placing!]));
                break;
            case Stage.OpenCards:
                Enter(Phase.CardOpen, Stage.VanishSpells);
                OpenCards();
                break;
            case Stage.VanishSpells:
                Enter(Phase.CardOpen, Stage.RankUp);
                VanishSpells();
                break;
            case Stage.RankUp:
                Enter(Phase.RankUp, Stage.RemoveFallen);
                RankUp();
                break;
            case Stage.RemoveFallen:
                Enter(Phase.Dead, Stage.BeginBattlePhase);
                RemoveFallen();
                break;
            case Stage.JoinBattlePhase:
                Enter(Phase.Battle, Stage.BeginBattlePhase);
                tell?.Invoke(new Step.BattleJoined());
                break;
            case Stage.BeginBattlePhase:
                Enter(Phase.Battle, Stage.Act);
                Speak();
                BeginBattlePhase();
                break;
            case Stage.Act:
                // The stage stays at Act, so PlayOn comes back here after each action and its
                // skills, until no unit is left to act and the turn ends.
                state.Actor = TurnOrder.FindNext(state);
                if (state.Actor is { } actor)
                    tell?.Invoke(new Step.ActionAsked(actor.Side, actor.Tile));
                else
                    EndTurn();
                break;
        }
    }

    private void Enter(Phase phase, Stage next)
    {
        state.Phase = phase;
        state.Stage = next;
    }

    private void OpenCards()
    {
        var opened = new List<OpenedCard>();
        foreach (var side in TurnOrder.Sides(state))
        {
            // Both cards are judged before either is moved, so they are measured against the same
            // state. JudgeBatting also needs the other side's placing, which is why the placings
            // are cleared only further down.
            if (state[side].Placing!.Card is { } index)
                opened.Add(new OpenedCard(new CardOfSide(side, index), JudgeBatting(side, state[side].Cards[index])));
        }

        var skills = new List<SkillUse>();
        foreach (var ((side, index), batting) in opened)
        {
            state[side].Send(index, batting == Batting.None ? Zone.Slot : Zone.Cemetery);
            // A batted card neither counts as a played spell nor gets its Open skills.
            if (batting != Batting.None)
                continue;
            state[side].SpellsPlayed += state[side].Cards[index].IsSpell ? 1 : 0;
            AddSkills(skills, side, index, SkillType.Open);
        }

        state[0].Placing = state[1].Placing = null;
        MakeDue(skills);
        if (opened.Count > 0)
            tell?.Invoke(new Step.CardsOpened(opened));
    }

    private Batting JudgeBatting(int side, Card card)
    {
        var other = state[BattleState.Other(side)];
        var isSetByBoth = other.Placing!.Card is { } index && other.Cards[index].BaseId == card.BaseId;
        if (!card.IsLegendary)
            return isSetByBoth ? Batting.Plain : Batting.None;
        // A legendary card is also batted if a copy stands on the field of either side, its
        // owner's included.
        return isSetByBoth || Find(card.BaseId, (owner, copy) => owner.ZoneOf(copy) == Zone.Field) is not null ? Batting.Named : Batting.None;
    }

    private void VanishSpells()
    {
        // The Open skills were due before this stage, so a spell has done its work by the time it
        // leaves the slot.
        if (EmptySlots(Zone.Vanished, (_, card) => card.IsSpell) is { Count: > 0 } spells)
            tell?.Invoke(new Step.SpellsVanished(spells));
    }

    private void RankUp()
    {
        var risen = new List<CardOfSide>();
        foreach (var side in BattleState.Sides)
        {
            foreach (var tile in state[side].Living)
            {
                ref var unit = ref state[side][tile];
                // A comparison with null is false, so a card without a RankUpLevel is skipped
                // here. Turning the condition into a plain "less than" would let such units rank
                // up. An element level equal to the RankUpLevel is enough.
                if (unit.IsRankedUp || !(state[side].Elements[unit.Card.Element] >= unit.Card.RankUpLevel))
                    continue;
                unit.RankUp();
                risen.Add(new CardOfSide(side, unit.Index));
            }
        }

        if (risen.Count > 0)
            tell?.Invoke(new Step.RankedUp(risen));
    }

    /// <summary>The side with less HP on the field removes first, so that of two leaders in danger the weaker one breaks.</summary>
    private void RemoveFallen()
    {
        var lead = HpOnField(state[0]) - HpOnField(state[1]);
        // With 12 HP against 9 the lead is 3, so side 1 goes first. If its leader breaks, the
        // outcome is set and side 0 removes nothing more. Equal HP leaves it to the precedence.
        var first = lead == 0 ? state.Precedence : lead < 0 ? 0 : 1;
        var breaks = new List<SkillUse>();
        RemoveFallen(first, breaks);
        RemoveFallen(BattleState.Other(first), breaks);
        MakeDue(breaks);
    }

    private void RemoveFallen(int owner, List<SkillUse> breaks)
    {
        var side = state[owner];
        foreach (var tile in side.Fallen)
        {
            var unit = side[tile];
            if (!unit.IsAbandoned || state.Outcome is not null)
                continue;
            side.Remove(tile, Zone.Cemetery);
            side.Sp += unit.Card.Level;
            var shield = side.LoseLife();
            // No shield left to lose means that the leader is hit and the other side wins.
            // Otherwise the shield's skill comes due only when this loss has used up its last
            // life.
            if (shield is not { } index)
                state.Outcome = new Outcome(BattleState.Other(owner), EndReason.LeaderBroken);
            else if (side.LifeOfShield(index) == 0 && side.Shields[index].Skill is { } skill)
                breaks.Add(new SkillUse(owner, index, skill));
            tell?.Invoke(new Step.UnitRemoved(new CardOfSide(owner, unit.Index), shield));
        }
    }

    private static int HpOnField(Side side)
    {
        var hp = 0;
        foreach (var tile in side.Living)
            hp += side[tile].Hp;
        return hp;
    }

    private void Speak()
    {
        // The loop runs over the immutable array it started with, so replacing state.Dialogues
        // inside it is harmless to the iteration.
        foreach (var dialogue in state.Dialogues)
        {
            if (dialogue.Turn is { } turn && turn != state.Turn)
                continue;
            // A dialogue without a turn stays in the list until a battle phase finds both cards on
            // the field.
            Func<Side, int, bool> isThere = dialogue.Turn is null ? (side, card) => side.ZoneOf(card) == Zone.Field : (_, _) => true;
            if (Find(dialogue.FirstBaseId, isThere) is not { } first || Find(dialogue.SecondBaseId, isThere) is not { } second)
                continue;
            state.Dialogues = state.Dialogues.Remove(dialogue);
            tell?.Invoke(new Step.Spoken(dialogue.Id, first, second));
        }
    }

    private void BeginBattlePhase()
    {
        var starts = new List<SkillUse>();
        var autos = new List<SkillUse>();
        foreach (var side in TurnOrder.Sides(state))
        {
            foreach (var tile in state[side].Living)
            {
                ref var unit = ref state[side][tile];
                AddSkills(starts, side, unit.Index, SkillType.Start);
                if (unit.IsNew)
                    AddSkills(autos, side, unit.Index, SkillType.Auto);
                // Cleared once the Auto skills are collected, so the next battle phase does not
                // make them due again.
                unit.IsNew = false;
            }
        }

        // What is made due last is played first, so all Start skills come before the Auto skills.
        MakeDue(autos);
        MakeDue(starts);
    }

    private void EndTurn()
    {
        // Checked before the general last turn and without regard to life: side 1 wins even if
        // side 0 is ahead.
        if (state.Turn == state.TurnLimit)
        {
            state.Outcome = new Outcome(1, EndReason.TimeUp);
            return;
        }

        if (state.Turn >= Numbers.LastTurn)
        {
            // The side with more life wins, 3 against 2 giving side 0; equal life is a draw with
            // no winner.
            var lead = state[0].Life - state[1].Life;
            state.Outcome = new Outcome(lead == 0 ? null : lead > 0 ? 0 : 1, EndReason.TimeUp);
            return;
        }

        // A waiting card whose side has no free tile is dropped now, since Mend must find a tile
        // for it in the next placing.
        var crowded = EmptySlots(Zone.Cemetery, (side, _) => side.Free.IsEmpty);
        foreach (var side in BattleState.Sides)
        {
            foreach (var tile in state[side].Living)
                state[side][tile].HasActed = false;
        }

        state.Turn++;
        state.Precedence = BattleState.Other(state.Precedence);
        state.Stage = Stage.BeginTurn;
        // Told after the turn number and precedence have changed but before the SP is added, so
        // the new SP first shows in the step that begins the next turn.
        tell?.Invoke(new Step.TurnEnded(crowded));
        state[0].Sp += Numbers.SpPerTurn;
        state[1].Sp += Numbers.SpPerTurn;
    }

    private void PlayDueSkill()
    {
        state.Due = state.Due.Pop(out var use);
        var targeting = new Targeting(state, use);
        var side = state[use.Side];
        // Judged when the skill's turn comes, not when it was made due, as its owner may have
        // fallen or left since. Open and Break need no owner on a tile, Close accepts a fallen
        // one, and the others need a living one.
        var isOwnerThere = use.Skill.Type switch
        {
            SkillType.Open or SkillType.Break => true,
            SkillType.Close => targeting.OwnerTile is not null,
            SkillType.Start or SkillType.Auto or SkillType.Action or SkillType.Counter => targeting.OwnerTile is { } tile && side.Living.Contains(tile),
        };

        // A break skill is shown in any case: with it the broken shield is turned over and leaves its row.
        if (isOwnerThere && (use.IsOfShield || targeting.WouldChangeAnything))
            BeginSkill(use);
    }

    /// <summary>Nobody is asked to choose from one tile.</summary>
    private void BeginSkill(SkillUse use)
    {
        var options = new Targeting(state, use).Options;
        var hasChoice = options.Count > 1;
        // Set before the step is told, so that the listener's state already waits for the aim.
        // With no option or just one, the skill runs at once.
        state.Aiming = hasChoice ? use : null;
        tell?.Invoke(new Step.SkillBegan(use, hasChoice ? options : Tiles.None));
        if (!hasChoice)
            new SkillPlay(state, use, tell).Run(options);
    }

    private void AddSkills(List<SkillUse> skills, int side, int card, SkillType type)
    {
        foreach (var skill in state[side].Cards[card].Skills)
        {
            if (skill.Type == type)
                skills.Add(new SkillUse(side, card, skill));
        }
    }

    /// <summary>They are played in this order, before all that is due already.</summary>
    private void MakeDue(List<SkillUse> skills)
    {
        // Pushed from the back, so the first ends on top: A and B made due over C are played as A,
        // B, C.
        for (var i = skills.Count - 1; i >= 0; i--)
            state.Due = state.Due.Push(skills[i]);
    }

    private List<CardOfSide> EmptySlots(Zone zone, Func<Side, Card, bool> mustGo)
    {
        var gone = new List<CardOfSide>();
        foreach (var owner in BattleState.Sides)
        {
            var side = state[owner];
            if (side.Slot is not { } card || !mustGo(side, side.Cards[card]))
                continue;
            side.Send(card, zone);
            gone.Add(new CardOfSide(owner, card));
        }

        return gone;
    }

    private CardOfSide? Find(int baseId, Func<Side, int, bool> fits)
    {
        // Side 0 and the lowest index come first, so of several fitting copies only that one is
        // returned.
        foreach (var side in BattleState.Sides)
        {
            for (var card = 0; card < state[side].Cards.Length; card++)
            {
                if (state[side].Cards[card].BaseId == baseId && fits(state[side], card))
                    return new CardOfSide(side, card);
            }
        }

        return null;
    }
}
