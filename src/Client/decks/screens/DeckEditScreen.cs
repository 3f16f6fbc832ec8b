/*
 * Loads by asking for the deck index; success and failure both run Begin, which gives the object
 * controller to DeckEditManager, attaches the long taps and ends loading through ResumeEdit.
 * Meanwhile a task started in OnStarted waits for IsReady before it has the manager set up the
 * picker. On later visits OnScrollEnterScreen turns a pick that was handed over into a click on
 * its slot, and OnScrollLeaveScreen finishes open moves.
 */
using System.Collections;
using Brannock.ScreenManagement;
using Engine;
using Game.Cards;
using Game.DeckEdit;
using Game.Decks;
using Game.UI;

/// <summary>The middle page of deck building: the deck under edit and its tools. It fetches the player's decks for all pages, and saves nothing itself.</summary>
public sealed partial class DeckEditScreen : ScreenBase
{
    private readonly DeckEditObjectController deckEditObjectController = new();

    [Fill]
    private GameLongTap gameLongTapDeck, gameLongTapSelectedArea;

    [Fill]
    private ControlObject deckEditObjects = new();

    [Fill]
    private CardCounter CardCounter;

    private static DeckEditManager Manager => DeckEditManager.Instance!;

    private UIDeck View => deckEditObjects.UIDeck;

    public override void StartLoading(ScreenData screenData)
    {
        // Comes before the request, because Begin passes this controller on to the manager.
        deckEditObjectController.Initialize(deckEditObjects);
        DeckUtil.SendDeckIndex(this, Begin, GiveUp);
    }

    public override void OnScrollEnterScreen(ScreenData? screenData)
    {
        Manager.ShowArrows(this);
        // Coming here without a pick, for instance from the deck list, only sets the arrows.
        if (!DeckEditUtil.TryGetScreenEnterData<InnerData>(screenData, DataKey, out var handed) || !handed.TryGetSelectEventData(out var pick))
            return;
        if (pick.Type == InnerData.RequestType.InsertShield)
            Manager.DoClickInDeckShield(pick.Index);
        else if (pick.Type == InnerData.RequestType.InsertCard)
            Manager.DoClickInDeckCard(pick.Index);
    }

    public override void OnScrollLeaveScreen(ScreenData? screenData)
    {
        Manager.FinishMoves();
        deckEditObjectController.SetDefault();
    }

    protected override void OnStarted()
    {
        SetAlpha(0);
        deckEditObjects.ResetButton.SetClickCallback(OnResetClicked);
        deckEditObjects.BeginnerButton.SetClickCallback(OnBeginnerClicked);
        deckEditObjects.CardParamsButton.SetValueChangedCallback(deckEditObjectController.ShowAllCardParams);
        StartTask(LetPickerBegin());
    }

    protected override void OnDestroyed() => deckEditObjectController.Dispose();

    private static void OnResetClicked() => Manager.CallDialog("DeckResetDialog", answer =>
    {
        // An answer that is neither Revert nor Reset, or has no result, leaves the deck as it is.
        if (answer.GetResultData()?.Result == DeckResetDialog.Revert)
            Manager.RevertDeck();
        else if (answer.GetResultData()?.Result == DeckResetDialog.Reset)
            Manager.ResetDeck();
    });

    private static void OnBeginnerClicked() => Manager.CallBeginnerDeckConfirmDialog(answer =>
    {
        // The deck comes later, when the manager may be gone, so Instance is tested for null here
        // instead of going through Manager.
        if (answer.GetDialogResult()?.Result == DialogResult.Yes)
            DeckUtil.GetBeginnerDeck(deck => DeckEditManager.Instance?.DisplayBeginnerDeck(deck));
    });

    /// <summary>What the player chooses in the dialog counts as a tap on its slot.</summary>
    private static Action<ScreenResultBase> TapChosen(IReadOnlyList<UISelectableCardBase> slots) => DeckEditManager.OnPicked(chosen =>
    {
        // The index counts within the list given to the dialog, so slots must be that same list,
        // without the empty places.
        var slot = slots[chosen.GetValue<int>("index")];
        slot.SetOff();
        slot.DoClick();
    });

    private void Begin()
    {
        // The player may have left while the request was under way.
        if (!this.Exists())
            return;
        Manager.Initialize(deckEditObjectController);
        Manager.RefreshCardSelectScreen += () => CardCounter.CalcAndView(View.UICards);
        gameLongTapDeck.AddEventListener(held => DeckEditManager.LongTapChecker(held, BrowseShields, BrowseCards));
        // In the selected area a held slot is shown alone: a list of one, opened at index 0, with
        // no callback for a choice.
        gameLongTapSelectedArea.AddEventListener(held => DeckEditManager.LongTapChecker(
            held,
            slot => Manager.CallShieldParameterDialog(0, [slot.Shield!], true, null),
            slot => Manager.CallCardParameterDialog(0, [slot.Card!], true, null)));
        // FinishLoading is handed over as a callback, so loading lasts until ResumeEdit calls it.
        Manager.ResumeEdit(FinishLoading);
    }

    /// <summary>The loading screen goes only when all pages are ready, and no other screen can open before.</summary>
    private void GiveUp()
    {
        // Needed after a failure too, since Begin is what leads to FinishLoading.
        Begin();
        Manager.GoHome();
    }

    private IEnumerator LetPickerBegin()
    {
        // OnStarted may run before the deck index is answered; the manager gets its controller
        // only in Begin.
        yield return Wait.Until(() => IsReady);
        Manager.DisableUIDeckLayout();
        Manager.OnSetupCardSelectScreen();
    }

    private void BrowseShields(UISelectableShield held)
    {
        // One list serves for the start index, the dialog's items and the way back. With places 0,
        // 1 and 3 filled, holding place 3 opens the dialog at index 2, and choosing index 2 taps
        // place 3 again.
        var slots = View.UIShieldsWithoutEmpty;
        Manager.CallShieldParameterDialog(slots.FindIndex(slot => slot == held), slots.ConvertAll(slot => slot.Shield!), false, TapChosen(slots));
    }

    private void BrowseCards(UISelectableCard held)
    {
        var slots = View.UICardsWithoutEmpty;
        Manager.CallCardParameterDialog(slots.FindIndex(slot => slot == held), slots.ConvertAll(slot => slot.Card!), false, TapChosen(slots));
    }
}
