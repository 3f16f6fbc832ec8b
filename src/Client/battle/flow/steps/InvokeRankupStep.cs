/*
 * Plays the rank-ups of one message side by side, one work per card, and leaves the change of
 * values and card flag to the callback that each unit's text effect is given.
 */
using Engine;
using Game.Const;
using Game.Events;
using Game.Skills;
using Requests;

namespace Game.Battle;

/// <summary>Gives the units that rank up their new values.</summary>
public sealed class InvokeRankupStep(BattleEventData data) : BattleStepBase(data)
{
    protected override void OnBegin()
    {
        if (getData<InvokeRankupReceiveData>().RankupResult is not { } results)
            return;
        Battle.ChangeFlowState(BattleFlowState.ReviveRankup);
        registerWork(
            PhaseDisplay(EffectNameConst.Battle.RankupDisplay),
            next => RunTogether(ByPlayer(results).SelectMany(side => side.Record.Select(card => RankUp(side.Area, card))), next));
    }

    protected override void Answer(BattleEventBase? stepEvent) => RequestBuilder.Battle?.InvokeRankupStepComplete(SendActionCode);

    private Work RankUp(PlayerArea area, InvokeRankupReceiveData.RankupCardData card) => done =>
    {
        if (area.GetSquareByCardIndex(card.CardIndex)?.Unit is not { } unit)
        {
            Log.Error("[InvokeRankupStep] ユニットが存在しません");
            // Ends this card's work though nothing was shown, so that the other rank-ups are not
            // kept waiting for it.
            done();
            return;
        }

        unit.PlayRankUpEffect();
        unit.PlayTextEffect(EffectNameConst.Battle.Text, "Rankup", InThisWork(Promote), area == selfArea ? SKillCondition.Good : SKillCondition.Bad);

        void Promote()
        {
            // Without a status the unit keeps its present parameters, but it is still marked as
            // ranked up and the work still ends.
            if (card.CardStatus is { } status)
                unit.SetParameters(status);
            unit.SetCardData("is_ranked_up", true);
            done();
        }
    };
}
