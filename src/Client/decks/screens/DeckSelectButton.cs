/*
 * Draws one deck and turns its buttons into events that carry the row itself. OnInitialize
 * subscribes the handlers found in DeckButtonSendData under the key constants and then draws;
 * OnRefresh only redraws, so handlers aren't attached twice. The name field is enabled by the edit
 * button and disabled again when typing finishes, which reports the old and the typed name. The
 * row doesn't store the new name: whoever listens decides what it shows next.
 */
using Brannock.UI;
using Engine;
using Game.Cards;
using Game.Decks;

namespace Game.DeckEdit;

/// <summary>A deck's row in the list: its finest card, its name, which can be changed in place, and how it stands.</summary>
public sealed class DeckSelectButton : DeckButtonBase
{
    public const string NameEditEndKey = "OnNameEditEnd";
    public const string CopyKey = "OnCopyClicked";
    public const string DeleteKey = "OnDeleteClicked";
    public const string OpenKey = "OnOpenClicked";

    [Fill]
    private DeckNumberButton DeckNumberButton;

    [Fill]
    private InputField DeckNameInputField;

    /// <summary>Shows, and takes touches, only while the name is being typed.</summary>
    [Fill]
    private Picture NameGround;

    [Fill]
    private ButtonBase NameEditButton, CopyButton, DeleteButton;

    [Fill]
    private ButtonBase? OpenButton;

    [Fill]
    private SceneObject DisableMask;

    [Fill]
    private CardImageUI Cover;

    [Fill]
    private Label StateText;

    /// <summary>
    /// The name last given to SetDeckName. Typing changes the field's text but not this, so both
    /// are at hand when typing ends.
    /// </summary>
    private string oldName = "";

    /// <summary>Typing has ended; tells the name before and the typed one.</summary>
    public event Action<DeckSelectButton, string, string>? OnNameEditEndEvent;

    public event Action<DeckSelectButton>? OnCopyClickEvent, OnDeleteClickEvent, OnOpenClickEvent;

    public override int Index => DeckNumberButton.Index;

    public string DeckName => DeckNameInputField.Text;

    public override void SetIndex(int value) => DeckNumberButton.SetIndex(value);

    public override void OnInitialize(Deck deck, DeckButtonSendData? sendData)
    {
        base.OnInitialize(deck, sendData);
        // Adding a null handler leaves an event unchanged, so missing sendData does no harm here.
        OnNameEditEndEvent += sendData?.GetValue<Action<DeckSelectButton, string, string>>(NameEditEndKey);
        OnCopyClickEvent += sendData?.GetValue<Action<DeckSelectButton>>(CopyKey);
        OnDeleteClickEvent += sendData?.GetValue<Action<DeckSelectButton>>(DeleteKey);
        OnOpenClickEvent += sendData?.GetValue<Action<DeckSelectButton>>(OpenKey);
        ButtonViewUpdate(deck);
    }

    public override void OnRefresh(Deck deck, DeckButtonSendData? sendData) => ButtonViewUpdate(deck);

    public override void OnValueChangeUpdate(bool value) => DeckNumberButton.SetOn(value, false);

    public override void Enable()
    {
        DisableMask.SetActive(false);
        ToggleBase.Enable();
    }

    public override void Disable()
    {
        DisableMask.SetActive(true);
        ToggleBase.Disable();
    }

    /// <summary>
    /// Sets the field and oldName together; setting the field alone would make the next edit report
    /// an outdated old name.
    /// </summary>
    public void SetDeckName(string name) => DeckNameInputField.Text = oldName = name;

    public void ButtonViewUpdate(Deck deck)
    {
        OpenButton?.Show(false);
        // A new deck can't be deleted.
        DeleteButton.ToggleInteractable(!deck.IsNew);
        SetDeckName(deck.ShownName());
        StateText.Text = StateOf(deck);
        // Rarity decides first and level only among equals: rarity 5 at level 1 beats rarity 4 at
        // level 80. Without any card the result is null, which turns copying off and hides the
        // cover.
        var finest = deck.GetCardsExceptNull().MaxBy(card => (card.Rarity, card.Level));
        CopyButton.ToggleInteractable(finest is not null);
        Cover.SceneObject.SetActive(finest is not null);
        if (finest is not null)
            Cover.LoadCard(finest, false, null, false);
    }

    /// <summary>
    /// Keeps the name closed to touches from the start, until the edit button opens it.
    /// </summary>
    protected override void OnCreated() => SetTyping(false);

    protected override void OnStarted()
    {
        NameEditButton.SetClickCallback(() =>
        {
            // The field has to be enabled before it can take the focus.
            SetTyping(true);
            DeckNameInputField.Focus();
        });
        DeckNameInputField.Finished.Add(newName =>
        {
            // Closes the field before telling the listener, which may set the name back at once.
            // An unchanged name is reported as well, so the listener has to compare.
            SetTyping(false);
            OnNameEditEndEvent?.Invoke(this, oldName, newName);
        });
        CopyButton.SetClickCallback(() => OnCopyClickEvent?.Invoke(this));
        DeleteButton.SetClickCallback(() => OnDeleteClickEvent?.Invoke(this));
        OpenButton?.SetClickCallback(() => OnOpenClickEvent?.Invoke(this));
        DeckNumberButton.Disable();
    }

    /// <summary>
    /// The order matters: a new deck is called new whatever it holds. A deck ready for battle shows
    /// its wins and losses, any other the numbers of cards and shields it has so far.
    /// </summary>
    private static string StateOf(Deck deck) =>
        deck.IsNew ? Localization.Get("Deck/state_new")
        : deck.IsBattleReady ? Localization.Format("Deck/state_ready", deck.DeckData.Win, deck.DeckData.Lose)
        : Localization.Format("Deck/state_lacking", deck.GetCardsExceptNull().Count, deck.GetShieldsExceptNull().Count);

    private void SetTyping(bool isTyping) => DeckNameInputField.Enabled = NameGround.Enabled = isTyping;
}
