using Brannock.UI;

namespace Game.CardFilter;

/// <summary>A button that tells its clicks by an event, which no removing of callbacks touches.</summary>
public class EventButton : ButtonBase
{
    public event Action? OnClickEvent;

    protected override void onClick()
    {
        base.onClick();
        OnClickEvent?.Invoke();
    }
}
