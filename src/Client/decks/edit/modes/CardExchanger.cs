/*
 * Exchanges the content of two chosen slots with a short glide. Each tap goes through Click, which
 * looks at how many slots are on, since the tapped one has already switched itself. One filled
 * slot just stays on and waits for a second; two lead to Exchange and Swap. The running sequence
 * is kept in a field, so that a further tap or a change of mode can bring it to its end.
 */
using Engine;
using Game.Cards;
using Game.Decks;
using RequestType = CardSelectScreen.InnerData.RequestType;

namespace Game.DeckEdit;

/// <summary>Two chosen slots of a kind change what they hold. An empty slot that is tapped alone leads to the picker.</summary>
public sealed class CardExchanger : CardEditController
{
    private const float DOMOVE_DURATION = 0.4f;

    private Tween? swap;

    /// <summary>
    /// GetController hands this to the next mode on entry, unless ClearEditData has set it to null.
    /// </summary>
    public CardExchanger() => editData = new CardEditData();

    public override void ClickShield(int index, IReadOnlyList<DeckUIShield> shields) => Click(shields[index], RequestType.SelectShield);

    public override void ClickCard(int index, IReadOnlyList<DeckUICard> cards) => Click(cards[index], RequestType.SelectCard);

    public override void Finish() => swap?.Complete();

    protected override void OnExitController() => Finish();

    private void Click(UISelectableCardBase slot, RequestType request)
    {
        // A tap during the glide only ends it. The end switches all slots off, so that tap chooses
        // nothing.
        if (swap is { IsPlaying: true })
        {
            Finish();
        }
        else if (UIDeck.TargetCount > 1)
        {
            // Tested before emptiness, so an empty slot tapped second takes part in the exchange
            // instead of opening the picker.
            Exchange();
        }
        else if (slot.IsEmpty)
        {
            slot.SetOff();
            Manager.ChangeCardSelectScreen(new CardSelectScreen.SelectEventData { Type = request, Index = slot.Index });
        }
    }

    private void Exchange()
    {
        // Each pattern needs exactly two slots of its kind. A shield and a card together match
        // neither, and both are switched off.
        if (UIDeck.IsOnShields() is [var shield, var otherShield])
            Swap(shield, otherShield, slot => slot.Lift());
        else if (UIDeck.IsOnCards() is [var card, var otherCard])
            Swap(card, otherCard, slot => slot.Lift());
        else
            UIDeck.SetOffAll();
    }

    /// <summary>The slots themselves glide to each other's place; at the end they are back, with each other's content.</summary>
    private void Swap<T>(T first, T last, Func<T, Action<T>> lift)
        where T : UISelectableCardBase
    {
        last.SceneObject.MoveToFront();
        first.SceneObject.MoveToFront();
        var (firstPlace, lastPlace) = (first.Transform.AnchoredPosition, last.Transform.AnchoredPosition);
        Manager.ShowUIMask(true);
        swap = new Sequence().Then(first.Transform.MoveAnchoredTo(lastPlace, DOMOVE_DURATION)).With(last.Transform.MoveAnchoredTo(firstPlace, DOMOVE_DURATION)).OnEnd(() =>
        {
            // Both contents are lifted before either is put down; otherwise the first put would
            // overwrite what the second still has to move. The life total needs no new
            // calculation, as the deck holds the same shields.
            var (putFirst, putLast) = (lift(first), lift(last));
            putFirst(last);
            putLast(first);
            (first.Transform.AnchoredPosition, last.Transform.AnchoredPosition) = (firstPlace, lastPlace);
            UIDeck.SetOffAll();
            UpdateCardParams();
            Manager.ShowUIMask(false);
            Manager.OnRefreshCardSelectScreen();
        });
    }
}
