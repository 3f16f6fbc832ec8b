namespace Game.CardScroller;

/// <summary>The binder of a <see cref="UIScrollCard"/>.</summary>
public class ScrollCardUpdater : SelectableCardUpdater
{
    /// <summary>
    /// The cast throws if the bound cell is of another type.
    /// </summary>
    public UIScrollCard ScrollCard => (UIScrollCard)currentCard;

    public virtual void Show(bool value) => ScrollCard.Show(value);

    /// <summary>
    /// Goes through Show, so an override of that governs both.
    /// </summary>
    public void Hide(bool value) => Show(!value);
}
