/*
 * Adds bulk recycling to the page of cards, but only as an event: the listeners do the work.
 */
using Brannock.UI;
using Engine;

namespace Game.CardTab;

/// <summary>The collection's page of cards.</summary>
public sealed class SearchCardTab : CardTab
{
    [Fill]
    public ButtonBase BulkRecycleButton;

    public event Action? OnBulkRecycleClickEvent;

    protected override void OnStarted() => BulkRecycleButton.SetClickCallback(() => OnBulkRecycleClickEvent?.Invoke());
}
