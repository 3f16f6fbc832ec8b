/*
 * Connects the rows of the deck list to the server calls behind them. Choosing, renaming and
 * copying first pass through SaveDeckEditToServer and go on in its callback, so they work on the
 * deck as saved; deleting and buying a place don't save. Callbacks that touch this screen are
 * wrapped in WhileHere. Rows are redrawn when GameDatabase.OnDeckUpdated is raised, while the deck
 * shown in the editor is renewed separately through DisplayActiveDeck.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.WebviewManagement;
using Engine;
using Game.Const;
using Game.DeckEdit;
using Game.Decks;

/// <summary>The left page of deck building: a row for each place of the deck list. Coming here saves the deck under edit.</summary>
public sealed class DeckSelectScreen : ScreenBase
{
    private readonly DeckButtonSendData sendData = new();

    [Fill]
    private DeckButtonGroup DeckButtonGroup;

    [Fill]
    private ButtonBase BeginnerButton, TutorialButton;

    [Fill]
    private DeckOpenSlotButton OpenSlotButton;

    private static DeckEditManager Manager => DeckEditManager.Instance!;

    private static DeckList Decks => GameDatabase.DeckList;

    public override void OnScrollEnterScreen(ScreenData? screenData)
    {
        Manager.ShowHeader(false);
        Manager.ShowArrows(this);
        // Displays the active deck only after the save, so that edits still under way aren't
        // replaced by the stored deck.
        Manager.SaveDeckEditToServer(WhileHere(() => Manager.DisplayActiveDeck()));
    }

    public override void OnScrollLeaveScreen(ScreenData? screenData) => Manager.ShowFooter(false);

    protected override void OnStarted()
    {
        // The handlers must be in sendData before DeckButtonGroup.Initialize, since a row picks
        // them up in its OnInitialize.
        sendData.SetValue<Action<DeckSelectButton, string, string>>(DeckSelectButton.NameEditEndKey, Rename);
        sendData.SetValue<Action<DeckSelectButton>>(DeckSelectButton.CopyKey, Copy);
        sendData.SetValue<Action<DeckSelectButton>>(DeckSelectButton.DeleteKey, Delete);
        DeckButtonGroup.Initialize(Decks, sendData);
        MarkActive();
        DeckButtonGroup.OnTouched += Choose;
        OpenSlotButton.Initialize();
        OpenSlotButton.OnOpenClickEvent += OfferSlot;
        BeginnerButton.SetClickCallback(() => WebViewManager.Instance?.DisplayWebpage(GameUtility.WebviewURL.DeckTutorial()));
        TutorialButton.SetClickCallback(() => SimpleTutorialScreen.Show(CardScreen.Tutorial));
        GameDatabase.OnDeckUpdated += ShowDecks;
    }

    /// <summary>
    /// The event is static and outlives the screen; without this it would keep calling a destroyed
    /// one.
    /// </summary>
    protected override void OnDestroyed() => GameDatabase.OnDeckUpdated -= ShowDecks;

    /// <summary>
    /// Either check returning true refuses the name. Without a filter instance no name is refused.
    /// </summary>
    private static bool IsAllowed(string name) => !(BadWordFilterManager.Instance is { } filter && (filter.IgnoreNameCheck(name) || filter.Check(name)));

    /// <summary>
    /// Any answer but Yes ends the matter. The data passed on can be null, so an action that needs
    /// it relies on its dialog to send it.
    /// </summary>
    private static Action<ScreenResultBase> OnYes(Action<ScreenData?> action) => answer =>
    {
        if (answer.GetDialogResult() is { Result: DialogResult.Yes } yes)
            action(yes.Data);
    };

    /// <summary>For what follows an answer of the server, by when the player may have left.</summary>
    private Action WhileHere(Action action) => () =>
    {
        if (this.Exists())
            action();
    };

    /// <summary>
    /// Compares when the answer arrives, not when the request is made, because another deck may
    /// have become active in between.
    /// </summary>
    private Action RedisplayIfActive(int index) => WhileHere(() =>
    {
        if (index == Decks.ActiveDeckIndex)
            Manager.DisplayActiveDeck();
    });

    private void ShowDecks(DeckList decks)
    {
        // The rows come first, so that the purchase row takes its place after them.
        DeckButtonGroup.OnRefresh(decks, null);
        OpenSlotButton.UpdateButton();
    }

    private void MarkActive() => DeckButtonGroup.SetOn(Decks.ActiveDeckIndex, true, false);

    private void Choose(DeckButtonBase row)
    {
        // A tap on the active row gets here because RowToggle also raises taps while it is on.
        // Nothing changes decks, so there is no save.
        if (row.Index == Decks.ActiveDeckIndex)
        {
            GoToEditor();
            return;
        }

        // The deck under edit stays the active one until the server has it.
        MarkActive();
        // With deck 2 active and row 4 tapped, the mark returns to 2 during the save. Then index 4
        // is set first, because the calls after it work with the active deck.
        Manager.SaveDeckEditToServer(WhileHere(() =>
        {
            Decks.SetActiveIndex(row.Index);
            Manager.DisplayActiveDeck();
            MarkActive();
            GoToEditor();
        }));
    }

    private void GoToEditor() => ScreenManager.ChangeScreen(nameof(DeckEditScreen), ScreenOption.None);

    private void Rename(DeckSelectButton row, string oldName, string newName)
    {
        // The row shows the stored name until the server has taken the new one.
        row.SetDeckName(oldName);
        // An unchanged name costs neither a save nor a request.
        if (newName == oldName)
            return;
        if (IsAllowed(newName))
            Manager.SaveDeckEditToServer(WhileHere(() => DeckEditUtil.ProcessUpdateNameEdit(row.Index, newName, RedisplayIfActive(row.Index))));
        else
            OkDialog.DisplayDialog(Localization.Get("System/ngword_title"), Localization.Get("System/ngword_description"), null);
    }

    private void Copy(DeckSelectButton row) => Manager.SaveDeckEditToServer(WhileHere(() => Manager.CallDialog(
        "DeckViewAndCopyDialog",
        OnYes(chosen =>
        {
            // Only the target place receives a new deck, so that index, not the source's, decides
            // whether the editor is renewed.
            var target = chosen!.GetValue<int>("index");
            DeckEditUtil.ProcessUpdateCopy(row.Index, target, RedisplayIfActive(target));
        }),
        ("SrcIndex", row.Index))));

    private void Delete(DeckSelectButton row) => Manager.CallDialog("DeckDeleteDialog", OnYes(_ =>
    {
        // Looked up after the player's Yes, so a place that is empty or holds a new deck by then
        // sends nothing.
        if (Decks.GetDeck(row.Index) is { IsNew: false } deck)
            DeckUtil.SendDeleteDeck(deck.ID, RedisplayIfActive(row.Index));
    }));

    /// <summary>
    /// The price is fetched first because the dialog shows it. Its answer may come after the player
    /// has left, hence the null test on Instance. A purchase changes the number of places, so rows
    /// and purchase row are both redrawn.
    /// </summary>
    private void OfferSlot() => DeckUtil.SendPrepareSlot(price => DeckEditManager.Instance?.CallDialog(
        "DeckOpenConfirmDialog", OnYes(_ => DeckUtil.SendPurchaseSlot(WhileHere(() => ShowDecks(Decks)))), ("price", price)));
}
