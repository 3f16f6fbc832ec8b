using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>One banner that stands by itself, outside a strip.</summary>
public sealed class UiShopBanner : ScreenBase
{
    [Fill]
    public RawPicture RawImage;

    [Fill]
    public ButtonBase PurchaseButton;
}
