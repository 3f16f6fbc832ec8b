/*
 * Reveals the set cards and moves each into its slot or the cemetery, as its conflict result says.
 * The works run in a fixed order: phase display, opening, check point, a pause that a lesson may
 * hold, and the waiting units last. OpenCards fills the slots that ShowWaitingUnits relies on, so
 * it has to come first.
 */
using Engine;
using Game.Cards;
using Game.Const;
using Game.Events;
using Game.Instruction;
using Requests;

namespace Game.Battle;

/// <summary>Shows the cards that both players have set. Those that collide go to the cemetery; the others wait in their slots.</summary>
public sealed class InvokeCardOpenStep(BattleEventData data) : BattleStepBase(data)
{
    protected override void OnBegin()
    {
        foreach (var area in Battle.BattleArea.PlayerAreaList)
            area.PlacingArea.RemoveUnit(false);
        registerWork(
            PhaseDisplay(EffectNameConst.Battle.OpenDisplay),
            OpenCards,
            AtOnce(() => ReachCheckPoint(InstructionPointType.BattleCheckPointOpen)),
            instructionBattlePause,
            AtOnce(ShowWaitingUnits));
    }

    protected override void Answer(BattleEventBase? stepEvent)
    {
        Log.Info("[Callback]InvokeConflictStepComplete");
        RequestBuilder.Battle?.InvokeConflictStepComplete(SendActionCode);
    }

    private static void PutIntoSlot(Deck deck, PlacingArea slot, ICard card)
    {
        deck.AddToPlacingArea(card);
        // An empty slot or the same base id is expected. Another card is only logged, and the
        // server's card takes the slot anyway.
        if (slot.Card is { } held && held.BaseId != card.BaseId)
            Log.Error("設置されているIDと一致しない");
        slot.SetCard(card);
    }

    private void OpenCards(Action next)
    {
        var batting = BattingType.None;
        ICard? ownCard = null, otherCard = null;
        foreach (var (player, area, opened) in ByPlayer(getData<InvokeCardOpenReceiveData>().ConflictResult))
        {
            // Done before the card is looked up, so the variables count even when the index finds
            // no card.
            player.SetVariables(opened.ChangedVariables);
            var deck = player.CurrentDeck;
            if (deck.GetCardByIndex(opened.CardIndex) is not { } card)
                continue;
            if (player.IsHuman)
                ownCard = card;
            else
                otherCard = card;
            // The first type other than None is kept for the display: None then a collision shows
            // the collision.
            if (batting == BattingType.None)
                batting = opened.Type;

            // Without a collision the card waits in its slot. A collided one is buried only if its
            // condition says cemetery and it is not there yet, so it is not added twice.
            if (opened.Type == BattingType.None)
            {
                PutIntoSlot(deck, area.PlacingArea, card);
            }
            else if (opened.CardCondition == CardCondition.Cemetery && !deck.Cemetery.Contains(card))
            {
                deck.AddToCemetery(card);
                area.PlacingArea.ClearPlacingCard();
                area.PlacingArea.RemoveUnit(true);
            }
        }

        // Either card is null when its player had no usable entry.
        Hud.PlayCardOpenDisplayEffect(batting, ownCard, otherCard, next);
    }

    private void ShowWaitingUnits()
    {
        foreach (var area in Battle.BattleArea.PlayerAreaList)
            area.PlacingArea.PlacingSummonUnit();
    }
}
