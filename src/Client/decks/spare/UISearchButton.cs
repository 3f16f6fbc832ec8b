using Brannock.UI;
using Engine;

namespace Game.DeckEdit;

/// <summary>Opens a pop-up, which the next release of the pointer closes again.</summary>
public sealed class UISearchButton : ButtonBase
{
    [Fill]
    private SceneObject UISearchPopupWindow;

    public void Close() => UISearchPopupWindow.SetActive(false);

    protected override void onStart()
    {
        base.onStart();
        Close();
    }

    protected override void onClick()
    {
        base.onClick();
        if (UISearchPopupWindow.ActiveSelf)
            Close();
        else
            UIManager.Instance?.PopupObjAutoHide(UISearchPopupWindow);
    }
}
