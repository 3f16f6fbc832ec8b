/*
 * Plays the dialogue effect on the overlay layer as the step's single work, then tells the server
 * that it is complete. A message without a dialogue registers no work, so the base class answers
 * it at once.
 */
using Brannock.Effect;
using Game.Const;
using Game.Events;
using Requests;

namespace Game.Battle;

/// <summary>Lets two cards on the field speak to each other.</summary>
public sealed class BattleDialogueStep(BattleEventData data) : BattleStepBase(data)
{
    protected override void OnBegin()
    {
        var message = getData<DialogueReceiveData>();
        if (message.Dialogue is not { } dialogue)
            return;
        GameLog.Output($"対話ID {dialogue.DialogueId}");
        GameLog.Output($"対話 カードAIndex{dialogue.FirstCard?.CardIndex} ユーザー{dialogue.FirstCard?.UserId}");
        GameLog.Output($"対話 カードBIndex{dialogue.SecondCard?.CardIndex} ユーザー{dialogue.SecondCard?.UserId}");
        var place = new EffectTransform { Parent = Hud.GetLayer(BattleLayerLevelName.Overlay) };
        // The effect receives next as its callback, and the step is not answered before that is
        // called.
        registerWork(next => EffectManager.Instance!.PlayEffect<BattleDialogueDisplay>(place, next, display => display?.Setup(message), EffectNameConst.Battle.DialogueDisplay));
    }

    protected override void Answer(BattleEventBase? stepEvent) => RequestBuilder.Battle?.DialogueStepComplete(SendActionCode);
}
