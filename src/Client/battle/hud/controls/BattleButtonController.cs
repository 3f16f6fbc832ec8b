using Brannock.UI;
using Engine;

namespace Game.Battle;

/// <summary>The buttons that confirm a choice. They share one place: the steps show one at a time.</summary>
public sealed class BattleButtonController : Component
{
    [Fill] public BattleButton PlacingSet, SummonSet, RevivalSet, TargetSet;

    [Fill] private PlacingCancelButton placingCancel;

    /// <summary>The looks of <see cref="PlacingSet"/> with a chosen card and without.</summary>
    [Fill] private Sprite cardSetSprite, noSetSprite;

    public void Initialize()
    {
        PlacingSet.Hide(true);
        SummonSet.Hide(true);
        RevivalSet.Hide(true);
        TargetSet.Hide(true);
    }

    public void RemoveAllClickCallback()
    {
        PlacingSet.RemoveAllClickCallback();
        RevivalSet.RemoveAllClickCallback();
    }

    /// <summary>Lets the buttons of the card set follow the slot, which a tap, a drag, an element or a dialog may have changed.</summary>
    public void BattleButtonUpdate()
    {
        var hasCard = PlacingSet.ActiveSelf && BattleManager.Instance!.BattleArea.MyArea.PlacingArea.Chosen is not null;
        if (hasCard == placingCancel.ActiveSelf)
            return;
        placingCancel.Show(hasCard);

        // A card that was taken back by its cross leaves "No Set" beside the pointer. A card that was chosen can be confirmed at once.
        if (!hasCard)
            PlacingSet.GetComponent<ArrivalPause>()?.Begin();
        PlacingSet.SetText(hasCard ? "OK" : "No Set");
        PlacingSet.SetSprite(hasCard ? cardSetSprite : noSetSprite, null);
    }

    protected override void OnUpdated() => BattleButtonUpdate();
}
