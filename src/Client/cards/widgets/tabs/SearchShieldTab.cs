/*
 * Raises an event for each press of the bulk recycle button; listeners are looked up then, so they
 * may subscribe late.
 */
using Brannock.UI;
using Engine;

namespace Game.CardTab;

/// <summary>The collection's page of shields.</summary>
public sealed class SearchShieldTab : ShieldTab
{
    [Fill]
    public ButtonBase BulkRecycleButton;

    public event Action? OnBulkRecycleClickEvent;

    protected override void OnStarted() => BulkRecycleButton.SetClickCallback(() => OnBulkRecycleClickEvent?.Invoke());
}
