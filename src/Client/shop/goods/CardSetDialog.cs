/*
 * Sells an offer that is a set of cards, on top of the quantity and price controls of
 * ShopBaseDialog. StartLoading stores the offer, init fills the controls from it, and the banner
 * request is handed the end of loading. Subclasses give the key, the description and the purchase.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

namespace Game.Shop;

/// <summary>Shows a deck or fixed pack: its banners, how many are left, and the way to what it holds.</summary>
public abstract class CardSetDialog : ShopBaseDialog
{
    [Fill]
    private BannerShow Banner;

    [Fill]
    private ButtonBase DescriptionButton;

    [Fill]
    private Label RemainingText;

    private CardSetOffer offer;

    protected override IGoods Goods => offer;

    protected override int? Remaining => offer.Remaining;

    public override void StartLoading(ScreenData screenData)
    {
        // Goods and Remaining read this field inside init, so it has to be set first.
        offer = screenData.GetValue<CardSetOffer>(GoodsKey)!;
        init();
        Banner.GetBanner((offer.BannerUrls ?? []).Select(banner => GameUtility.ImageURL.Stamp(AddressOf(banner))), FinishLoading);
    }

    protected override void init()
    {
        base.init();
        OnClick(OnDescriptionButtonClicked, DescriptionButton);
        RemainingText.Text = Remaining is { } count ? ShopText.Remaining(count) : "";
    }

    protected virtual string AddressOf(string banner) => banner;

    protected abstract void OnDescriptionButtonClicked();

    /// <summary>
    /// Any answer to the notice closes this dialog too, and reports ShortageCrystal to its opener.
    /// </summary>
    protected void ShowShortage(string dialog) => Open(dialog, Order(), _ => OnCloseButtonClicked(true, ShortageCrystal));
}
