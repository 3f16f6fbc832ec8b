using Brannock.ScreenManagement;
using Engine;
using Game.Cards;
using Game.Const;
using Game.Decks;
using Game.UI;

/// <summary>A dialog that shows a whole deck under its name. A tap on a card or shield tells more of it, and so does holding one.</summary>
public abstract class DeckPreviewDialog : CommonDialog
{
    [Fill]
    private GameLongTap GameLongTap;

    [Fill]
    protected UIDeck UIDeck { get; private set; }

    [Fill]
    protected Label DeckNameText { get; private set; }

    /// <summary>Whether the details are told that the card is one of a deck list's.</summary>
    protected virtual bool IsOwnDeck => true;

    public override void DialogClose(DialogResult result, ScreenData? screenData) => Answer(new DialogResultData(result, screenData));

    /// <summary>Answers and closes the dialog.</summary>
    protected void Answer(DialogResultData answer)
    {
        if (answer.Result == DialogResult.Yes)
            SetPopupType(PopupType.None);
        screenCallback?.Invoke(answer);
        CloseScreen();
    }

    protected override void onStart()
    {
        UIDeck.OnShieldClicked += UIDeck_OnShieldClicked;
        UIDeck.OnCardClicked += UIDeck_OnCardClicked;
        UIDeck.SetClickEnable();
        GameLongTap.AddEventListener(held => held.Hit.Object.Parent?.GetComponent<UISelectableCardBase>()?.DoClick());
    }

    protected void ShowDeck(Deck deck, bool autoGrayscale = true)
    {
        UIDeckController.RefreshDeck(UIDeck, deck, autoGrayscale);
        DeckNameText.Text = deck.ShownName();
    }

    protected virtual void UIDeck_OnShieldClicked(int index, IReadOnlyList<DeckUIShield> shields) =>
        ShowDetail(DialogConst.BATTLE_SHIELD_DETAIL_DIALOG, "shields", shields[index].Shield);

    protected virtual void UIDeck_OnCardClicked(int index, IReadOnlyList<DeckUICard> cards) =>
        ShowDetail(DialogConst.BATTLE_CARD_DETAIL_DIALOG, "cards", cards[index].Card);

    private void ShowDetail<T>(string dialog, string key, T? item)
    {
        UIDeck.SetOffAll();
        if (item is null)
            return;
        ScreenManager.DisplayDialog(dialog, ScreenData.Of(("index", 0), (key, new List<T> { item }), ("is_deck", IsOwnDeck)), ScreenOption.OnScreen);
    }
}
