/*
 * Handles one fallen unit per message: deck and SP are settled at once in OnBegin, and two
 * registered works then play the death on the tile and the break that goes with the lost life.
 */
using Engine;
using Game.Events;
using Requests;

namespace Game.Battle;

/// <summary>Takes a fallen unit off the field. Its player gets SP back, and loses life.</summary>
public sealed class SendCemeteryStep(BattleEventData data) : BattleStepBase(data)
{
    protected override void OnBegin()
    {
        if (getData<SendCemeteryReceiveData>().SendCemeteryResult is not { } result)
            return;
        // Area and unit are both looked up before anything changes, so a message that does not fit
        // the field leaves the deck and SP as they were.
        if (getArea(result.UserId) is not { } area || area.GetSquareByCardIndex(result.CardIndex)?.Unit is not { } unit)
        {
            Log.Error("墓地送りにするカードが盤面にいません");
            return;
        }

        var player = getPlyaer(result.UserId)!;
        player.CurrentDeck.AddToCemetery(unit.Card);
        player.SetSP(result.Sp);
        registerWork(next => area.DeadStepCemeteryUnit(result.CardIndex, next), next => LoseLife(area, result, next));
    }

    protected override void Answer(BattleEventBase? stepEvent)
    {
        Log.Info("[Callback]SendCemeteryStepComplete");
        RequestBuilder.Battle?.SendCemeteryStepComplete(SendActionCode);
    }

    /// <summary>A leader's break is shown with the result.</summary>
    private static void LoseLife(PlayerArea area, SendCemeteryReceiveData.SendCemeteryResultData result, Action next)
    {
        // With Life 0 this goes to LeaderBreak even if a shield is named, as it does when the
        // named shield is not found.
        if (result is { Life: >= 1, ShieldHash: { } shield } && area.FindShield(shield.Index) is not null)
            area.ShieldBreak(result.Life, shield.Index, shield.Life, next);
        else
            area.LeaderBreak(result.Life, next);
    }
}
