/*
 * Offers the purchase of a further deck place through OnOpenClickEvent, which both of its buttons
 * raise. Initialize attaches the buttons once; UpdateButton must run again whenever the number of
 * places may have changed.
 */
using Brannock.UI;
using Engine;
using Game.Decks;

namespace Game.DeckEdit;

/// <summary>The last row of the deck list, for as long as another place can be bought.</summary>
public sealed class DeckOpenSlotButton : Component
{
    [Fill]
    private ButtonBase NameButton, OpenButton;

    [Fill]
    private Label ButtonNameText;

    [Fill]
    private DeckNumberButton DeckNumberButton;

    public event Action? OnOpenClickEvent;

    public void Initialize()
    {
        NameButton.SetClickCallback(() => OnOpenClickEvent?.Invoke());
        OpenButton.SetClickCallback(() => OnOpenClickEvent?.Invoke());
        UpdateButton();
    }

    public void UpdateButton()
    {
        // With 8 places held of 10 allowed, the row shows, its text gets 2, and its number is set
        // to index 8, the first place not yet held, as indexes start at 0. At 10 of 10 it hides.
        var (held, allowed) = (GameDatabase.DeckList.MaxNum, GameDatabase.DeckList.GameLimit);
        SceneObject.SetActive(held < allowed);
        ButtonNameText.Text = Localization.Format("Deck/Deck_16", allowed - held);
        DeckNumberButton.SetIndex(held);
        SceneObject.MoveToFront();
    }
}
