using Engine;

namespace Game.CardFilter;

/// <summary>The first child of a summary; it shows while none of the others does.</summary>
public sealed class NotSelectedButton : Component
{
    /// <param name="isHide">Whether an item has just appeared.</param>
    public void DisplayControl(bool isHide) => Hide(isHide || SceneObject.Parent!.Children.Any(item => item != SceneObject && item.ActiveSelf && !item.IsTemplate));

    public void Show(bool value) => SceneObject.SetActive(value);

    public void Hide(bool value) => Show(!value);
}
