using Game.Cards;

namespace Game.CardScroller;

/// <summary>A cell of a list of shields. Its binder stands on the same object.</summary>
public class UIScrollShield : UISelectableShield
{
    public ScrollShieldUpdater ScrollUpdater { get; private set; }

    /// <inheritdoc cref="UIScrollCard.SetScrollUpdate"/>
    public virtual void OnScrollUpdate(ScrollShieldHelper data, Action? callback)
    {
        if (Shield == data.Shield && HasPicture(data.IsGrayscale))
        {
            Show();
            callback?.Invoke();
            return;
        }

        Hide();
        DisplayShield(data.Shield, data.IsGrayscale, callback);
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        ScrollUpdater = GetComponent<ScrollShieldUpdater>()!;
    }
}
