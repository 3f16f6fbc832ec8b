using Engine;
using Game.CardFilter;
using Game.Cards;

namespace Game.CardTab;

/// <summary>A page with a switch for the direction of its list and a button for its filter.</summary>
public abstract class CardTabBase : Component
{
    [Fill]
    public CardOrderButton OrderButton;

    [Fill]
    public CardFilterButton FilterButton;

    public event Action? OnSortOrderEvent;

    public SortOrder SortOder { get; private set; }

    public void SetActive(bool value) => SceneObject.SetActive(value);

    protected void SetupSortOrderButton(Action callback)
    {
        OnSortOrderEvent += callback;
        OrderButton.OnValueChanged += order =>
        {
            SortOder = order;
            OnSortOrderEvent?.Invoke();
        };
    }

    protected void SetupFilterButton(Action callback) => FilterButton.OnFilterClickEvent += callback;
}
