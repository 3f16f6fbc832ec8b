/*
 * Init passes the callback on to the window's category buttons and then deactivates the window, so
 * that it stays closed until a click.
 */
using Brannock.UI;
using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>Opens a <see cref="CardFilter.UICardFilterPopupWindow"/>, without a sound.</summary>
public sealed class UICardFilterButton : ButtonBase
{
    [Fill]
    public UICardFilterPopupWindow UICardFilterPopupWindow;

    public void Init(Action<SortCategory>? callback)
    {
        // With null the window still gathers its buttons, but connects none.
        UICardFilterPopupWindow.Init(callback);
        UICardFilterPopupWindow.SceneObject.SetActive(false);
    }

    protected override void onClick() => UIManager.Instance?.PopupObjAutoHide(UICardFilterPopupWindow.SceneObject);
}
