using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

namespace Game.CardFilter;

/// <summary>A line of a filter dialog that may keep its controls in a window of their own, which its button opens.</summary>
public abstract class PopUpPanel : Component
{
    [Fill]
    public ButtonBase? PopUpButton;

    [Fill]
    public SceneObject? PopUpContent;

    [Fill]
    public EventButton? PopUpBackground, OKButton;

    public bool IsOpen => PopUpContent is { ActiveSelf: true };

    public void ShowPopUpContent() => SetOpen(true);

    public void HidePopUpContent() => SetOpen(false);

    protected void SetupPopUp()
    {
        PopUpButton?.SetClickCallback(ShowPopUpContent);
        PopUpBackground?.OnClickEvent += HidePopUpContent;
        OKButton?.OnClickEvent += HidePopUpContent;
        // The window stands with its line in the template, but must neither scroll with the lines nor be clipped like them.
        var dialog = GetComponentAbove<ScreenBase>()?.SceneObject ?? SceneObject;
        PopUpBackground?.SceneObject.SetParent(dialog);
        PopUpContent?.SetParent(dialog);
    }

    private void SetOpen(bool isOpen)
    {
        Stage.Current.Service<PointerSystem>().Settle();
        PopUpBackground?.SetActive(isOpen);
        PopUpContent?.SetActive(isOpen);
    }
}
