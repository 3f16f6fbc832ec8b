using Brannock.UI;
using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>Something to sort by; its object bears the category's name.</summary>
public sealed class ToggleSort : ToggleBase
{
    public SortCategory SortCategory => Enum.Parse<SortCategory>(Name);

    public Label DisplayText => GetComponentBelow<Label>(true)!;
}
