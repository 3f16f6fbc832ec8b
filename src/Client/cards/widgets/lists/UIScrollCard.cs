using Engine;
using Game.Cards;

namespace Game.CardScroller;

/// <summary>A cell of a list of cards. Its binder stands on the same object.</summary>
public class UIScrollCard : UISelectableCard
{
    [Fill]
    public CardParamsDisplay? CardParamsDisplay;

    [Fill]
    public CardElemLvDisplay? CardElemLvDisplay;

    public ScrollCardUpdater ScrollUpdater { get; private set; }

    public void ShowCardParams(bool value) => CardParamsDisplay?.Show(value);

    public override void SetCard(ICard? card)
    {
        base.SetCard(card);
        if (card is null)
            return;
        CardElemLvDisplay?.Setup(card);
        CardParamsDisplay?.Setup(card);
    }

    /// <summary>Is clear until the art has come, then calls back. A cell that has this very picture keeps it, so that a list does not blink when it is read anew.</summary>
    public virtual void SetScrollUpdate(ScrollCardHelper data, Action? callback)
    {
        if (Card == data.Card && HasPicture(data.IsGrayscale))
        {
            Show();
            callback?.Invoke();
            return;
        }

        Hide();
        DisplayCard(data.Card, data.IsGrayscale, callback);
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        ShowCardParams(false);
        ScrollUpdater = GetComponent<ScrollCardUpdater>()!;
    }
}
