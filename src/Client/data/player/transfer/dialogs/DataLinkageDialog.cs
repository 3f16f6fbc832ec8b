using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>A step on the way of an account to another device. It can be left at any time; what lies below stays open.</summary>
public abstract class DataLinkageDialog : ScreenBase
{
    [Fill]
    private ButtonBase? closeButton;

    [Fill]
    private ButtonBase? cancelButton;

    /// <summary>All around the window.</summary>
    [Fill]
    private ButtonBase? background;

    public override void OnInitialize(ScreenData screenData)
    {
        closeButton?.SetClickCallback(CloseScreen);
        cancelButton?.SetClickCallback(CloseScreen);
        background?.SetClickCallback(CloseScreen);
    }

    protected void Open(string dialogName, ScreenData? data = null) => ScreenManager.DisplayDialog(dialogName, data, ScreenOption.OnScreen);
}
