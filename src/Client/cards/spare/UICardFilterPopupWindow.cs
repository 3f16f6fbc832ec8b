using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>A window with category buttons that tells every press.</summary>
public sealed class UICardFilterPopupWindow : Component
{
    /// <summary>Where it is set, the buttons are those that stand in it.</summary>
    [Fill]
    public SceneObject? Content;

    [Fill]
    private List<CardCategoryButton> buttons = [];

    public void Init(Action<SortCategory>? callback)
    {
        buttons = Content?.GetComponentsBelow<CardCategoryButton>() ?? buttons;
        if (callback is not null)
            buttons.ForEach(button => button.SetCallback(callback));
    }
}
