/*
 * Turns an on/off switch into a sort order: each change shows the objects of one direction, hides
 * those of the other, and then tells the listeners.
 */
using Brannock.UI;
using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>The direction of a list: ascending while on.</summary>
public sealed class CardOrderButton : ToggleBase
{
    [Fill]
    public SceneObject AscObjects, DescObjects;

    public event Action<SortOrder>? OnValueChanged;

    protected override void onValueChanged(bool value)
    {
        AscObjects.SetActive(value);
        DescObjects.SetActive(!value);
        OnValueChanged?.Invoke(value ? SortOrder.Asc : SortOrder.Desc);
    }
}
