using Brannock.UI;
using Engine;

namespace Game.CardFilter;

/// <summary>The way from a list to its filter dialog.</summary>
public sealed class CardFilterButton : Component
{
    [Fill]
    public ButtonBase FilterButton;

    /// <summary>The plate while all is listed, and while something is left out.</summary>
    [Fill]
    private Sprite? plain, lit;

    public event Action? OnFilterClickEvent;

    public void ShowFiltering(bool isFiltering) => FilterButton.SetSprite(isFiltering ? lit : plain, null);

    protected override void OnStarted() => FilterButton.SetClickCallback(() => OnFilterClickEvent?.Invoke());
}
