/*
 * Turns each spell in the message into a work and runs them together; a missing list counts as
 * empty, and a card joins the vanished ones only in the callback of its slot's effect.
 */
using Engine;
using Game.Cards;
using Game.Events;
using Requests;

namespace Game.Battle;

/// <summary>Lets the spells that have been used leave their slots for good.</summary>
public sealed class VanishMagicCardStep(BattleEventData data) : BattleStepBase(data)
{
    protected override void OnBegin() => registerWork(next => RunTogether((getData<VanishMagicCardReceiveData>().VanishCards ?? []).Select(Vanish), next));

    protected override void Answer(BattleEventBase? stepEvent)
    {
        Log.Info("vanish!!!!end!!!!!!!!!!!");
        RequestBuilder.Battle?.VanishMagicCardStepComplete(SendActionCode);
    }

    private Work Vanish(VanishMagicCardReceiveData.VanishCard entry) => done =>
    {
        if (getArea(entry.UserId) is not { PlacingArea: { HasUnit: true, Card: { Type: CardType.Spell } card } } area || card.Index != entry.CardIndex)
        {
            Log.Error($"[VanishMagicCardStep] サーバーとクライアントの消滅カード情報が一致しません user_id: {entry.UserId} card_index: {entry.CardIndex}");
            // A mismatch changes nothing but still ends its work, so the other spells can finish.
            done();
            return;
        }

        // The pattern above has already captured the card, so the callback can still use it once
        // the slot is empty.
        area.PlacingArea.RemoveUnit(true);
        area.PlayCemeteryEffectByPlacingArea(InThisWork(() =>
        {
            getPlyaer(entry.UserId)!.CurrentDeck.AddToVanish(card);
            done();
        }));
    };
}
