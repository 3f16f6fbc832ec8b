using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>The label of a category; its object bears the category's name.</summary>
public sealed class SortCategoryObject : Component
{
    public SortCategory Category => Enum.Parse<SortCategory>(Name);

    public void Show(bool value) => SceneObject.SetActive(value);
}
