/*
 * Settles the clock, flow state, units and shields first, then moves the waiting units named by
 * the server to the cemetery, and last registers the time effect, the instruction check point and
 * the pause.
 */
using Engine;
using Game.Cards;
using Game.Events;
using Game.Instruction;
using Requests;

namespace Game.Battle;

/// <summary>Closes a turn: all units may act again, and the time of day moves on.</summary>
public sealed class TurnEndStep(BattleEventData data) : BattleStepBase(data)
{
    protected override void OnBegin()
    {
        var message = getData<TurnEndReceiveData>();
        Battle.SetClock(message.Battle!);
        Battle.ChangeFlowState(BattleFlowState.End);
        foreach (var area in Battle.BattleArea.PlayerAreaList)
        {
            area.SetAllUnitAction(false, true);
            area.ShieldBoardController.EndBreaks();
        }

        foreach (var (player, area, cardIndex) in ByPlayer(message.TurnEnd?.GotoCemetery))
            SendToCemetery(player, area.PlacingArea, cardIndex);
        // The effect reads Environment when its work runs, not when it is registered here.
        registerWork(
            next => Hud.PlayChangeTimeEffect(Battle.Environment.Value, next),
            AtOnce(() => ReachCheckPoint(InstructionPointType.BattleCheckPointTurnEnd)),
            instructionBattlePause);
    }

    protected override void Answer(BattleEventBase? stepEvent)
    {
        Log.Info("[Callback]TurnEndStepComplete");
        RequestBuilder.Battle?.TurnEndStepComplete(SendActionCode);
    }

    /// <summary>A waiting unit goes for which there is no empty tile.</summary>
    private static void SendToCemetery(IBattlePlayer player, PlacingArea slot, int cardIndex)
    {
        // The slot must hold a unit whose card still has the waiting condition and the index the
        // server names. If the slot holds card 7 and the message says 9, the mismatch is logged
        // and neither deck nor slot changes.
        if (slot is not { HasUnit: true, Card: { Condition: CardCondition.PlacingArea } card } || card.Index != cardIndex)
        {
            Log.Error($"[TurnEndStep] サーバーとクライアントの墓地カード情報が一致しません user_id: {player.PlayerBattleId} card_index: {cardIndex}");
            return;
        }

        player.CurrentDeck.AddToCemetery(card);
        slot.RemoveUnit(true);
    }
}
