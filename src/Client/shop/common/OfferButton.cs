using Brannock.UI;
using Engine;

namespace Game.Shop;

/// <summary>A button with a price. It is green, red where only paid crystals do, and grey where nothing can be bought.</summary>
public sealed class OfferButton : ButtonBase
{
    [Fill]
    private SceneObject GreenImage, RedImage, CrystalImage, TollOnlyImage, TicketImage;

    [Fill]
    private Label PriceText;

    public void SetPriceText(string price) => PriceText.Text = price;

    /// <param name="payment">Which crystals pay; none for tickets.</param>
    /// <param name="isOpen">Whether it can be pressed.</param>
    public void SetOffer(CrystalPaymentType? payment, bool isOpen = true)
    {
        var isTollOnly = payment == CrystalPaymentType.tollCrystalOnly;
        GreenImage.SetActive(isOpen && !isTollOnly);
        RedImage.SetActive(isOpen && isTollOnly);
        CrystalImage.SetActive(payment is not null && !isTollOnly);
        TollOnlyImage.SetActive(isTollOnly);
        TicketImage.SetActive(payment is null);
        ToggleInteractable(isOpen);
    }
}
