/*
 * Translates each step of the rules into a BattleMessage with its code, step name, body and
 * awaited answer. Of is the way in: Translate picks the arm for the step, the matching Describe
 * overload builds the body, and Of then adds phase and turn. The bodies mix what the step reports
 * with what the state holds after it, so an instance fits only the step that led to its state.
 * Sides are indexes in the rules and become the seats' numbers in the messages, through NumberOf
 * or BySeat.
 */
using System.Text.Json.Nodes;
using Server.Battle.Rules;
using Server.Battle.Scripts;

namespace Server.Battle.Wire;

/// <summary>Turns the steps of the rules into the messages of the contract.</summary>
/// <param name="state">As it is after the step.</param>
internal sealed class StepMessages(Match match, BattleState state)
{
    /// <summary>
    /// Tells the game whether an owner's card_index counts among the cards or among the shields.
    /// </summary>
    private const int UnitOwner = 0;
    private const int ShieldOwner = 1;

    /// <summary>
    /// Phase and turn are taken from the state in one place, so the arms of Translate leave them
    /// out. The results are used only by Step.Ended.
    /// </summary>
    public BattleMessage Of(Step step, JsonNode? results) => Translate(step, results) with { NextPhase = NameOf(state.Phase), Turn = state.Turn };

    /// <summary>
    /// There is no default arm, so a phase without a name here throws.
    /// </summary>
    private static string NameOf(Phase phase) => phase switch
    {
        Phase.Placing => "PlacingPhase",
        Phase.CardOpen => "ProcessCardOpenPhase",
        Phase.RankUp => "ProcessRankUpPhase",
        Phase.Dead => "ProcessDeadPhase",
        Phase.Battle => "BattlePhase",
    };

    /// <summary>
    /// A null answer means that the game has nothing to reply to. An actor is passed only where the
    /// step belongs to one side. Steps without an arm throw, so a new kind of step needs one here.
    /// </summary>
    private BattleMessage Translate(Step step, JsonNode? results) => step switch
    {
        Step.TurnBegan => Message(ActionCode.PlacingStart, "PlacingStep", ActionCode.TargetPlacing, new { players = PlayerRecords.Of(match, state) }),

        // Only this code starts a game's battle; outside the placing phase it asks for nothing.
        Step.BattleJoined => Message(ActionCode.PlacingStart, "PlacingStep", null, new { players = PlayerRecords.Of(match, state) }),
        Step.Placed placed => Message(ActionCode.InvokePlacing, "InvokePlacingStep", ActionCode.PlacingComplete, Describe(placed)),
        Step.CardsOpened opened => Message(ActionCode.InvokeCardOpen, "InvokeCardOpenStep", ActionCode.CardOpenComplete, Describe(opened)),
        Step.SpellsVanished vanished => Message(ActionCode.InvokeVanish, "VanishMagicCardStep", ActionCode.VanishComplete, Describe(vanished)),
        Step.RankedUp ranked => Message(ActionCode.InvokeRankup, "InvokeRankupStep", ActionCode.RankupComplete, Describe(ranked)),
        Step.UnitRemoved removed => Message(ActionCode.InvokeSendCemetery, "SendCemeteryStep", ActionCode.SendCemeteryComplete, Describe(removed), removed.Unit.Side),
        Step.Spoken spoken => Message(ActionCode.InvokeDialogue, "DialogueStep", ActionCode.DialogueComplete, Describe(spoken)),
        Step.ActionAsked asked => Message(ActionCode.SelectAction, "SelectActionStep", ActionCode.UnitAction, Describe(asked), asked.Side),
        Step.SkillBegan began => Message(ActionCode.TargetSkill, "TargetSkillStep", ActionCode.SkillTarget, Describe(began), began.Use.Side),
        Step.ClauseDone done => Message(ActionCode.InvokeSkill, "InvokeSkillStep", ActionCode.SkillEffectComplete, Describe(done), done.Use.Side),
        Step.SkillEnded ended => Message(ActionCode.SkillEndCheck, "SkillEndCheckStep", ActionCode.SkillEndCheckComplete, Describe(ended), ended.Use.Side),
        Step.TurnEnded ended => Message(ActionCode.TurnEnd, "TurnEndStep", ActionCode.TurnEndComplete, Describe(ended)),
        Step.Ended => Message(ActionCode.BattleResult, "BattleResultStep", null, new { battle_result = results }),
        _ => throw new NotSupportedException($"{step} has no message"),
    };

    /// <summary>
    /// Turns the acting side into its seat's number; a step of both sides keeps null. Side 0 is a
    /// real side, which is why the test is for null and not for 0.
    /// </summary>
    private BattleMessage Message(int code, string name, int? answer, object body, int? actor = null) =>
        new(code, name, body) { Answer = answer, Actor = actor is { } side ? NumberOf(side) : null };

    private int NumberOf(int side) => match.Seats[side].Number;

    private object Describe(Step.Placed placed) => new
    {
        placing_result = match.BySeat(seat =>
        {
            // Pairs the side as it is after the placing with the choice that was made for it.
            var (side, placing) = (state[seat.Side], placed.Placings[seat.Side]);
            // Says only whether a card was set, not which one; its index follows with
            // Step.CardsOpened. The SP and the current levels already include the placing: a point
            // that raises level 2 gives current 3 with an increment of 1. The summoned card's
            // index is read from its tile, and is null as a whole if nothing was summoned.
            return new
            {
                placing = placing.Card is not null,
                sp = side.Sp,
                summon_result = placing.Tile is { } tile ? new { card_index = side[tile].Index, field_position = tile } : null,
                revival_result = placing.Revivals.Select(revival => new
                {
                    card_index = revival.Card,
                    send_cemetery_index = revival.Copy,
                    sp_cost = side.Cards[revival.Card].RevivalSp,
                }),
                element_levels = new { current = PlayerRecords.Describe(side.Elements), incremenet = PlayerRecords.Describe(placing.Points) },
                remove_candidate = side.Fallen.Select(fallen => new { card_index = side[fallen].Index }),
            };
        }),
    };

    /// <summary>
    /// Keyed by player, so there can be at most one opened card per side; a second would throw. A
    /// side that opened none has no entry. The condition is the card's zone after the opening, so a
    /// clash already shows where the card went.
    /// </summary>
    private object Describe(Step.CardsOpened opened) => new
    {
        card_open_result = opened.Cards.ToDictionary(one => NumberOf(one.Card.Side), one => new
        {
            type = (int)one.Batting,
            card_index = one.Card.Index,
            card_condition = (int)state[one.Card.Side].ZoneOf(one.Card.Index),
            changed_variables = PlayerRecords.DescribeVariables(state[one.Card.Side]),
        }),
    };

    /// <summary>
    /// Both sides' cards stand in one list, so each entry names its player.
    /// </summary>
    private object Describe(Step.SpellsVanished vanished) =>
        new { vanish_cards = vanished.Cards.Select(card => new { user_id = NumberOf(card.Side), user_card_index = card.Index }) };

    /// <summary>
    /// Grouped by side, since one side can have several cards ranking up at once. Each of them has
    /// to stand on a tile, or the lookup throws. A side without any is left out.
    /// </summary>
    private object Describe(Step.RankedUp ranked) => new
    {
        rankup_result = ranked.Cards.GroupBy(card => card.Side).ToDictionary(cards => NumberOf(cards.Key), cards => cards.Select(card => new
        {
            card_index = card.Index,
            status = PlayerRecords.DescribeStatus(state[card.Side][state[card.Side].FindTile(card.Index)!.Value]),
        })),
    };

    private object Describe(Step.UnitRemoved removed)
    {
        // SP, life and the shield's life are those after the loss. Without a shield, target_shield
        // is null.
        var side = state[removed.Unit.Side];
        return new
        {
            send_cemetery_result = new
            {
                user_id = NumberOf(removed.Unit.Side),
                user_card_index = removed.Unit.Index,
                sp = side.Sp,
                life = side.Life,
                target_shield = removed.Shield is { } index ? new { id = side.Shields[index].Id, index, life = side.LifeOfShield(index) } : null,
            },
        };
    }

    private object Describe(Step.Spoken spoken)
    {
        object Speaker(CardOfSide card) => new { card_index = card.Index, user_id = NumberOf(card.Side) };
        return new { dialogue = new { dialogue_id = spoken.Dialogue, first_card = Speaker(spoken.First), second_card = Speaker(spoken.Second) } };
    }

    private object Describe(Step.ActionAsked asked)
    {
        // The ids and the selectable list are both drawn from these actions and so have the same
        // order. Answers reads back the chosen skill's id, not its place in the list.
        var actions = Legal.Actions(state, asked.Side, asked.Tile);
        return new
        {
            action_select = new
            {
                user_id = NumberOf(asked.Side),
                card_index = state[asked.Side][asked.Tile].Index,
                skills = actions.Select(action => action.Skill.Id),
                selectable = actions.Select(action =>
                {
                    var targeting = new Targeting(state, action);
                    // A skill that leaves nothing to choose shows the targets of its first clause
                    // instead, so each action has tiles to display.
                    var clause = action.Skill.Choosing ?? action.Skill.Clauses[0];
                    return new
                    {
                        skill_id = action.Skill.Id,
                        target = DescribeTiles(targeting.SideOf(clause), targeting.TilesOf(clause)),
                        show_range = clause.Scope == Scope.ChosenInReach,
                    };
                }),
            },
        };
    }

    /// <summary>
    /// The cost has not been taken off in this state, so it is subtracted for display: 5 SP with a
    /// cost of 2 is shown as 3. The limit is 1 when there are options, which matches Answers, where
    /// exactly one tile is accepted. Choosing is touched only if there are options, so it may be
    /// null for a skill without a choice.
    /// </summary>
    private object Describe(Step.SkillBegan began) => new
    {
        skill = new
        {
            type = (int)began.Use.Skill.Type,
            owner = DescribeOwner(began.Use, state[began.Use.Side].Sp - began.Use.Skill.Cost),
            target = new
            {
                target_no = 0,
                limit = began.Options.IsEmpty ? 0 : 1,
                list = began.Options.IsEmpty ? [] : DescribeTiles(new Targeting(state, began.Use).SideOf(began.Use.Skill.Choosing!), began.Options),
            },
            is_first_effect = true,
        },
    };

    private object Describe(Step.ClauseDone done)
    {
        // The owner's SP is shown as the effect begins, a gain only when it has played.
        var gained = done.Clause.Effect == Effect.GainSp && done.Side == done.Use.Side ? done.Changes[0].Amount : 0;
        // With 7 SP after a gain of 2 the owner is shown with 5, and the effect's own result then
        // carries the 7. The last clause is found by reference, so that an equal clause earlier in
        // the same skill is not taken for it.
        return new
        {
            skill_invoke = new
            {
                type = (int)done.Use.Skill.Type,
                owner = DescribeOwner(done.Use, state[done.Use.Side].Sp - gained),
                invoke = EffectRecords.Of(done, state, NumberOf(done.Side)),
                changed_variables = new { },
                is_last_effect = ReferenceEquals(done.Clause, done.Use.Skill.Clauses[^1]),
                is_close_timing = done.Use.Skill.Type == SkillType.Close,
            },
        };
    }

    private object Describe(Step.SkillEnded ended)
    {
        var use = ended.Use;
        // The fallen are named by tile only, the user's side first and then the other.
        IEnumerable<object> Fallen(int side, Tiles tiles) => tiles.Select(tile => new { user_id = NumberOf(side), field_position = tile, is_close = true });
        // The card may have left the field or slot through its own skill, and then owner is sent
        // as null. A shield always counts as there.
        var isOwnerThere = use.IsOfShield || state[use.Side].ZoneOf(use.Owner) is Zone.Field or Zone.Slot;
        return new
        {
            has_next = false,
            is_close_timing = use.Skill.Type == SkillType.Close,
            owner = isOwnerThere ? DescribeOwner(use, state[use.Side].Sp) : null,
            units = Fallen(use.Side, ended.OwnFallen).Concat(Fallen(BattleState.Other(use.Side), ended.OtherFallen)),
        };
    }

    /// <summary>
    /// Keyed by player, so a side can have at most one crowded card; a side without one has no
    /// entry.
    /// </summary>
    private object Describe(Step.TurnEnded ended) => new
    {
        turn_end = new
        {
            players = match.BySeat(seat => new { sp = state[seat.Side].Sp }),
            goto_cemetery = ended.Crowded.ToDictionary(card => NumberOf(card.Side), card => card.Index),
        },
    };

    /// <summary>
    /// The SP is passed in because the callers differ: less the cost as a skill begins, less a
    /// fresh gain during a clause, and as it stands at the end.
    /// </summary>
    private object DescribeOwner(SkillUse use, int sp) =>
        new { user_id = NumberOf(use.Side), type = use.IsOfShield ? ShieldOwner : UnitOwner, card_index = use.Owner, skill_id = use.Skill.Id, sp };

    /// <summary>
    /// An empty tile stays in the list, with a null card_index.
    /// </summary>
    private IEnumerable<object> DescribeTiles(int side, Tiles tiles) => tiles.Select(tile => new
    {
        user_id = NumberOf(side),
        field_position = tile,
        card_index = state[side].Taken.Contains(tile) ? state[side][tile].Index : (int?)null,
    });
}
