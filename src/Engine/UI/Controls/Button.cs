namespace Engine;

/// <summary>Can be clicked. By default its own picture shows its state.</summary>
public class Button : Control, IPointerClickHandler
{
    /// <summary>Raised by a click; code that raises it presses the button in the player's stead.</summary>
    [Fill]
    public EventList Clicked { get; } = new();

    public virtual void PointerClick(PointerEvent pointer)
    {
        if (IsUsable)
            Clicked.Raise();
    }
}
