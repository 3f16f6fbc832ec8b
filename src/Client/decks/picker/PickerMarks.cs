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

    private IDeckShare? share;

    /// <summary>Takes the counts that the next <see cref="Show"/> shows.</summary>
    public void Bind(IDeckShare counts)
    {
        share = counts;
        CounterText.Text = OwnedCount.Text(counts.Count);
        DeckSetCountText.Color = counts.IsDeckLimit ? limitColor : Color.White;
        DeckSetCountText.Text = counts.IsDeckLimit
            ? Localization.Format("Deck/Deck_15", counts.DeckLimit)
            : Localization.Format("Deck/Deck_14", counts.CountInDeckByMasterId);
    }

    public void Show(bool value)
    {
        CounterText.SceneObject.SetActive(value);
        DeckSetCountText.SceneObject.Parent!.SetActive(value && share is { IsDeckLimit: true } or { CountInDeckByMasterId: > 0 });
        UnableMask.SetActive(value && share is { IsMask: true });
    }
}
