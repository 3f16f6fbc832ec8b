using Brannock.UI;
using Brannock.WebviewManagement;
using Engine;

/// <summary>Leads to the page about the game's world.</summary>
public sealed class GalleryDialog : CommonDialog
{
    [Fill] private ButtonBase worldViewButton;

    protected override void onStart() => worldViewButton.SetClickCallback(() => WebViewManager.Instance?.DisplayWebpage(GameUtility.WebviewURL.Worldview()));
}
