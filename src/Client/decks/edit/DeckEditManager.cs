using Brannock.Settings;
using Engine;
using Game.Cards;
using Game.Const;
using Game.Decks;

namespace Game.DeckEdit;

/// <summary>
/// Ties the three pages of deck building together. The deck under edit is what the edit page's view holds, and it is always the active deck's:
/// whoever makes another one active displays it in the same call.
/// </summary>
public sealed partial class DeckEditManager : SingletonComponent<DeckEditManager>
{
    private const double SecondsToSave = 1;

    [Fill]
    private RequestAPI requestAPI = RequestAPI.DeckIndex;

    [Fill]
    private LPEffectController LPEffectController;

    private DeckEditObjectController? deckEditObjectController;
    private CardEditController? cardEditController;
    private Engine.Timer? saving;

    /// <summary>The edit page is ready, so the picker can build its lists.</summary>
    public event Action? InitializeCardSelectScreen;

    /// <summary>The deck under edit holds other copies than before.</summary>
    public event Action? RefreshCardSelectScreen;

    private DeckEditObjectController Editor => deckEditObjectController ?? throw new InvalidOperationException("The edit page is not ready.");

    public void Initialize(DeckEditObjectController deckEditController)
    {
        deckEditObjectController = deckEditController;
        Editor.UIDeck.OnShieldClicked += (index, shields) => cardEditController?.ClickShield(index, shields);
        Editor.UIDeck.OnCardClicked += (index, cards) => cardEditController?.ClickCard(index, cards);
        Editor.SelectedArea.OnValueChanged += ChangeCardControlMode;
        Editor.CardOutButton.SetValueChangedCallback(_ => ChangeCardControlMode());
        SetCardEditController(CardEditMode.Exchange);
        SetUpPages();
    }

    public RequestAPI GetRequestAPI() => requestAPI;

    public void OnSetupCardSelectScreen() => InitializeCardSelectScreen?.Invoke();

    public void OnRefreshCardSelectScreen()
    {
        GameDatabase.Player.SetUnsavedDeck(DeckEditUtil.GetUnsaved(Editor.UIDeck));

        // Soon, in case the program is killed, but not between two taps. The player may have left the page by then.
        saving?.Dispose();
        saving = Engine.Timer.After(SecondsToSave, () => SettingsManager.SaveLater(false));
        RefreshCardSelectScreen?.Invoke();
    }

    public void DisplayActiveDeck(Action? callback = null) => DisplayDeck(GameDatabase.DeckList.ActiveDeckIndex, true, callback);

    /// <summary>Shows the active deck: the one that the player last had under edit, if it could not be saved. The list then tries again.</summary>
    public void ResumeEdit(Action callback)
    {
        if (DeckEditUtil.FindUnsaved() is not { } unsaved)
        {
            DisplayActiveDeck(callback);
            return;
        }

        GameDatabase.DeckList.SetActiveIndex(unsaved.DeckNumber - 1);
        DeckUtil.LoadDeck(unsaved.Name, unsaved.Cards!, unsaved.Shields!, deck => DisplayDeck(deck, true, callback));
    }

    public void DisplayDeck(int deckIndex, bool refreshCardSelectScreen, Action? callback = null) =>
        DisplayDeck(GameDatabase.DeckList.GetDeck(deckIndex)!, refreshCardSelectScreen, callback);

    /// <summary>The view holds the deck when this returns; the callback runs when its pictures are there too.</summary>
    public void DisplayDeck(Deck deck, bool refreshCardSelectScreen, Action? callback = null)
    {
        Editor.SetDeckNameText(deck.ShownName());
        Editor.DeckNumberButton.SetIndex(GameDatabase.DeckList.ActiveDeckIndex);
        Fill(deck, refreshCardSelectScreen, callback);
    }

    /// <summary>Drops what was edited since the last save.</summary>
    public void RevertDeck()
    {
        PutToolsDown();
        DisplayActiveDeck();
    }

    /// <summary>Empties the deck under edit. It is saved under its old name.</summary>
    public void ResetDeck()
    {
        PutToolsDown();
        DisplayDeck(new Deck(), true);
    }

    /// <summary>Puts other cards into the deck under edit, which keeps its name.</summary>
    public void DisplayBeginnerDeck(Deck deck)
    {
        PutToolsDown();
        Fill(deck, true, null);
    }

    public void DisableUIDeckLayout() => Editor.UIDeck.DisableLayoutSystem(true);

    /// <summary>Sends the deck under edit if it has changed. The callback runs when the server has it.</summary>
    public void SaveDeckEditToServer(Action? callback)
    {
        if (deckEditObjectController is null)
            return;
        FinishMoves();
        if (DeckEditUtil.HasUpdate(Editor.UIDeck))
            DeckEditUtil.ProcessUpdateEditEnd(Editor.UIDeck, callback);
        else
            callback?.Invoke();
    }

    /// <summary>Ends at once what still moves on the edit page.</summary>
    public void FinishMoves()
    {
        cardEditController?.Finish();
        LPEffectKill();
    }

    public void ChangeCardControlMode() =>
        SetCardEditController(Editor.CardOutButton.IsOn ? CardEditMode.Eraser : Editor.SelectedArea.IsEmpty ? CardEditMode.Exchange : CardEditMode.Insert);

    public void SetCardEditController(CardEditMode mode) => cardEditController = CardEditController.GetController(mode, Editor.ControlObject);

    /// <summary>Taps a slot in the player's stead.</summary>
    public void DoClickInDeckShield(int index) => Editor.InvokeDeckShieldClickEvent(index);

    /// <inheritdoc cref="DoClickInDeckShield"/>
    public void DoClickInDeckCard(int index) => Editor.InvokeDeckCardClickEvent(index);

    public void SetShieldToSelectArea(IShield shield) => Editor.SetSelectedArea(shield);

    public void SetCardToSelectArea(ICard card) => Editor.SetSelectedArea(card);

    public int GetDeckShieldCountByMasterId(int masterId) => Editor.UIDeck.GetUIShieldCountByMasterId(masterId);

    public int GetUIShieldCountInDeckByBaseId(int baseId) => Editor.GetUIShieldCountInDeckByBaseId(baseId);

    public int GetDeckCardCountByMasterId(int masterId) => Editor.GetUICardCountInDeckByMasterId(masterId);

    public int GetCardCountInDeckByBaseId(int baseId) => Editor.GetUICardCountInDeckByBaseId(baseId);

    public int GetCardLimitInDeck() => DeckConst.DeckCardLimit;

    public int GetShieldLimitInDeck() => DeckConst.DeckShieldLimit;

    /// <summary>A life point for each that was gained flies from the slot to the counter.</summary>
    public void PlayLPIncreaseEffect(DeckUIShield uiShield, LPCounter lpCounter, Action? onComplete = null) =>
        LPEffectController.PlayIncreaseEffect(LPEffectController.CreateEffect(uiShield.Transform, Math.Abs(lpCounter.DiffLP)), lpCounter, onComplete);

    /// <summary>A life point for each that was lost flies away from the counter.</summary>
    public void PlayLPDecreaseEffect(LPCounter lpCounter, Action? onComplete = null) =>
        LPEffectController.PlayDecreaseEffect(LPEffectController.CreateEffect(lpCounter.Transform, Math.Abs(lpCounter.DiffLP)), lpCounter, onComplete);

    public void LPEffectKill() => LPEffectController.Kill(true);

    private void Fill(Deck deck, bool refreshCardSelectScreen, Action? callback)
    {
        FinishMoves();
        Editor.UIDeck.SetOffAll();
        UIDeckController.RefreshDeck(Editor.UIDeck, deck, true, callback);
        Editor.UpdateCardParams();
        Editor.UpdateLPCounter();
        if (refreshCardSelectScreen)
            OnRefreshCardSelectScreen();
    }

    private void PutToolsDown()
    {
        Editor.SelectedArea.SetEmpty();
        Editor.CardOutButton.SetToggleValue(false);
    }
}
