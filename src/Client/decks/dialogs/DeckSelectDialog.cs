using Brannock.UI;
using Brannock.Utility;
using Engine;
using Game.Decks;

/// <summary>Lets the player choose the deck for a battle. The deck that they look at is the active one, also when they then cancel.</summary>
public class DeckSelectDialog : DeckPreviewDialog
{
    protected const int NoPlace = -1;

    [Fill]
    private ButtonBase PrevButton, NextButton;

    /// <summary>Whether it opens on the page of the deck that it is about, else on the first.</summary>
    [Fill]
    private bool IsInitActive = true;

    /// <summary>Says why an incomplete deck cannot be chosen.</summary>
    [Fill]
    private SceneObject? NotReadyNote;

    [Fill]
    protected DeckButtonGroup DeckButtonGroup { get; private set; }

    /// <summary>Where a new deck goes unless the player chooses: the first place that is free, or else the first.</summary>
    protected static int PlaceForNew(int leftOut = NoPlace) => Enumerable.Range(0, GameDatabase.DeckList.Count)
        .Where(place => place != leftOut)
        .OrderBy(place => GameDatabase.DeckList.GetDeck(place)!.IsNew ? 0 : 1)
        .FirstOrDefault(NoPlace);

    /// <summary>Runs the action if the place is empty, or once the player has agreed to lose the deck in it.</summary>
    protected static void AskBeforeOverwriting(int index, Action overwrite)
    {
        if (GameDatabase.DeckList.GetDeck(index) is not { IsNew: false } deck)
        {
            overwrite();
            return;
        }

        var question = Localization.Format("Deck/Deck_19", index + 1, deck.Name);
        ConfirmDialog.ShowYesNoDialog(Localization.Get("Deck/Deck_11"), question, Localization.Get("Common/common_1"), Localization.Get("Common/common_130"), answer =>
        {
            if (answer.GetDialogResult()?.Result == DialogResult.Yes)
                overwrite();
        },
        isDangerous: true);
    }

    protected override void onStart()
    {
        DeckButtonGroup.Initialize(GameDatabase.DeckList, null);
        DeckButtonGroup.OnValueChangeEvent += deckButtonSelected;
        var about = ChooseFirst();
        DeckButtonGroup.InitPage(IsInitActive ? about / DeckButtonGroup.UsualPageSize : 0, DeckButtonGroup.UsualPageSize, PrevButton, NextButton);
        base.onStart();
    }

    /// <summary>Switches on the button that the dialog opens with; answers the place whose page it opens on.</summary>
    protected virtual int ChooseFirst()
    {
        var first = GameDatabase.DeckList.BattleDeckIndex;
        DeckButtonGroup.SetOn(first, true, false);
        return first;
    }

    protected virtual void deckButtonSelected(DeckButtonBase button)
    {
        GameDatabase.DeckList.SetActiveIndex(button.Index);
        deckButtonSelectedNoActive(button);
        var isReady = GameDatabase.DeckList.ActiveDeck!.IsBattleReady;
        YesButton?.ToggleInteractable(isReady);
        NotReadyNote?.SetActive(!isReady);
    }

    /// <summary>Shows the button's deck, and leaves the active one as it is.</summary>
    protected virtual void deckButtonSelectedNoActive(DeckButtonBase button) => ShowDeck(GameDatabase.DeckList.GetDeck(button.Index)!);
}
