using Brannock.UI;
using Engine;

namespace Game.CardFilter;

/// <summary>The way from a list to its filter dialog.</summary>
public sealed class CardFilterButton : Component
{
    [Fill]
    public ButtonBase FilterButton;

    public event Action? OnFilterClickEvent;

    protected override void OnStarted() => FilterButton.SetClickCallback(() => OnFilterClickEvent?.Invoke());
}
