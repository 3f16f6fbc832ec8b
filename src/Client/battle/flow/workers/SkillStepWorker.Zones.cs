/*
 * Moves units and cards between tiles and the deck's zones. MoveUnit swaps two tiles or sends a
 * unit away, SummonUnit puts a card on a tile, UnitToCard takes a unit off the field, and
 * CardToCard moves a card between zones without touching the field. SendAway is the shared way off
 * the field: the area plays the departure, then the deck records the card's new zone, then the
 * callback runs. Lock sets a flag on a card where it is.
 */
using Engine;
using Game.Cards;

namespace Game.Battle;

// The results that move a unit or a card: over the field, onto it, off it, and between hand, cemetery and the vanished.
public abstract partial class SkillStepWorker
{
    /// <summary>Takes a tile's unit off the field and puts its card into a zone.</summary>
    private void SendAway(SquareTile tile, CardCondition zone, Action callback)
    {
        // The tile must hold a unit; callers check this first. The card is taken now, because the
        // deck is told of it after the unit has left.
        var (deck, card) = (Player.CurrentDeck, tile.Unit!.Card);
        switch (zone)
        {
            case CardCondition.InDeck:
                Area.SkillToDeckUnit(tile.Index, Then(() => deck.ReturnFromBattleArea(card, zone), callback));
                break;
            case CardCondition.Cemetery:
                Area.SkillToCemeteryUnit(tile.Index, Then(() => deck.AddToCemetery(card), callback));
                break;
            // A vanishing unit leaves the tile as one bound for the cemetery does; the deck call
            // alone tells them apart.
            case CardCondition.Vanish:
                Area.SkillToCemeteryUnit(tile.Index, Then(() => deck.AddToVanish(card), callback));
                break;
            default:
                // The unit stays where it is, and the callback runs so that what waits for it can
                // go on.
                Log.Error($"[UnitToCard] Unexpected card condition: {zone}");
                callback();
                break;
        }
    }

    /// <summary>Onto another tile, whose unit takes its place, or with <see cref="CardCondition.Cemetery"/> off the field.</summary>
    private sealed class MoveUnit(Outcome outcome, CardCondition condition) : SkillStepWorker(outcome)
    {
        public override void Work(Action callback)
        {
            // An empty tile or a missing card index ends the work quietly.
            if (Area.GetSquare(Result.FieldPosition) is not { Empty: false } tile || Result.GetValue<int?>("card_index") is not { } cardIndex)
            {
                callback();
                return;
            }

            // This branch removes the unit on the result's tile; the swap below finds its unit by
            // card index instead.
            if (condition == CardCondition.Cemetery)
            {
                SendAway(tile, condition, callback);
                return;
            }

            // The destination may be empty, in which case the source tile ends up empty.
            if (Area.GetSquareByCardIndex(cardIndex) is not { } from || Area.GetSquare(Result["new_position"]) is not { } to)
                Log.Error("[SkillStepWoker] Targetのユニットが見つかりません");
            else if (from == to)
                Log.Info("既に同じ場所にいます");
            else
                Swap(from, to);
            callback();
        }

        private static void Swap(SquareTile from, SquareTile to)
        {
            (from.Unit, to.Unit) = (to.Unit, from.Unit);
            // Units have changed tiles by now, so each is set on its new tile first and then moved
            // in from the other one. A unit that went from tile 1 to tile 2 stands on 2 and plays
            // its move from 1.
            from.SetUnitPosition();
            to.SetUnitPosition();
            from.Unit?.PlayMoveFrom(to.UnitPosition);
            to.Unit?.PlayMoveFrom(from.UnitPosition);
        }
    }

    /// <summary>A card of any zone onto a tile; with <see cref="CardCondition.Cemetery"/> only in place of a unit, which goes there.</summary>
    private sealed class SummonUnit(Outcome outcome, CardCondition condition) : SkillStepWorker(outcome)
    {
        public override void Work(Action callback)
        {
            var isPush = condition == CardCondition.Cemetery;
            // A plain summon needs an empty tile and a push needs an occupied one: Empty false
            // with isPush false, or true with true, is turned down.
            if (FindCard() is not { } card || Area.GetSquare(Result["new_position"]) is not { } tile || tile.Empty == isPush)
            {
                callback();
                return;
            }

            // In a push the summon is the callback of the departure, so the tile is free before
            // the new unit arrives.
            var summon = Then(() => Summon(card, tile), callback);
            if (isPush)
                SendAway(tile, condition, summon);
            else
                summon();
        }

        private void Summon(ICard card, SquareTile tile)
        {
            // By way of the hand, where a card forgets what has befallen it.
            var deck = Player.CurrentDeck;
            // A card that is in neither of these zones goes straight to the battle area.
            if (card.Condition == CardCondition.Cemetery)
                deck.ReturnFromCemetery(card);
            else if (card.Condition == CardCondition.Vanish)
                deck.ReturnFromVanish(card, CardCondition.InDeck);
            // Cleared so that the summoned unit does not arrive with its action already spent.
            card.SetCardData("is_action_end", false);
            deck.AddToBattleArea(card);
            Area.PlaySummonUnit(card, tile.Index, false, true);
        }
    }

    private sealed class UnitToCard(Outcome outcome) : SkillStepWorker(outcome)
    {
        public override void Work(Action callback)
        {
            if (Area.GetSquare(Result.FieldPosition) is { Empty: false } tile)
            {
                // The zone comes from the result, and SendAway logs one it does not handle.
                SendAway(tile, Result.TargetCardCondition, callback);
                return;
            }

            Log.Error("[UnitToCard] 対象ユニットが見つかりませんでした");
            callback();
        }
    }

    private sealed class CardToCard(Outcome outcome) : SkillStepWorker(outcome)
    {
        public override void Work(Action callback)
        {
            if (FindCard() is { } card)
                Move(Player.CurrentDeck, card, Result.TargetCardCondition);
            callback();
        }

        private static void Move(Deck deck, ICard card, CardCondition zone)
        {
            // Chooses the deck call by where the card is and where it goes: from Vanish to InDeck
            // it is ReturnFromVanish. Pairs not listed, such as a card already in its zone, give
            // null and move nothing, without a log.
            Action<ICard>? move = (card.Condition, zone) switch
            {
                (CardCondition.Vanish, CardCondition.InDeck) => vanished => deck.ReturnFromVanish(vanished, zone),
                (CardCondition.Vanish, CardCondition.Cemetery) => deck.AddToCemeteryFromVanish,
                (CardCondition.Cemetery, CardCondition.InDeck) => deck.ReturnFromCemetery,
                (CardCondition.Cemetery, CardCondition.Vanish) => deck.AddToVanishFromCemetery,
                (CardCondition.InDeck, CardCondition.Cemetery) => deck.AddToCemetery,
                (CardCondition.InDeck, CardCondition.Vanish) => deck.AddToVanish,
                _ => null,
            };
            move?.Invoke(card);
        }
    }

    private sealed class Lock(Outcome outcome, bool isLock) : SkillStepWorker(outcome)
    {
        public override void Work(Action callback)
        {
            // For a missing card FindCard logs the error, nothing is set and the callback still
            // runs.
            FindCard()?.SetCardData("is_lock", isLock);
            callback();
        }
    }
}
