using Engine;
using Game.Cards;

namespace Game.DeckEdit;

/// <summary>What a cell of the picker says beside its picture: the owned copies, those in the deck, and whether another can go in.</summary>
public sealed class PickerMarks : Component
{
    [Fill]
    private Label CounterText;

    /// <summary>Its parent is its ground.</summary>
    [Fill]
    private Label DeckSetCountText;

    [Fill]
    private SceneObject UnableMask;

    [Fill]
    private Color limitColor;

    public void Display(IDeckShare share)
    {
        UpdateCounterText(share);
        UpdateDeckSetCountText(share);
        UpdateUnableMask(share);
    }

    private void UpdateCounterText(IDeckShare share) => CounterText.Text = OwnedCount.Text(share.Count);

    private void UpdateDeckSetCountText(IDeckShare share)
    {
        DeckSetCountText.SceneObject.Parent!.SetActive(share.IsDeckLimit || share.CountInDeckByMasterId > 0);
        DeckSetCountText.Color = share.IsDeckLimit ? limitColor : Color.White;
        DeckSetCountText.Text = share.IsDeckLimit
            ? string.Format(Localization.Get("Deck/Deck_15"), share.DeckLimit)
            : string.Format(Localization.Get("Deck/Deck_14"), share.CountInDeckByMasterId);
    }

    private void UpdateUnableMask(IDeckShare share) => UnableMask.SetActive(share.IsMask);
}
