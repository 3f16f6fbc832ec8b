using Brannock.UI;
using Engine;
using Game.Shop;

/// <summary>The tile of one offer. Its object is named after its picture.</summary>
public sealed class ShopProduct : Component
{
    [Fill]
    private SceneObject NewIcon, SaleIcon, limitedEndDate;

    [Fill]
    private Label TitleText, limitedEndDateText;

    [Fill]
    private Picture PackImage;

    [Fill]
    private ButtonBase TileButton;

    [Fill]
    private OfferButton PurchaseButton;

    private Func<int?>? remaining;
    private Func<bool>? isSaleOver;
    private Action? endSale;

    public void Setup(string title, string? picture, bool isNew, bool isSale, Action open)
    {
        SceneObject.Name = picture ?? Name;
        TitleText.Text = title;
        PackImage.LoadShopSprite(picture);
        NewIcon.SetActive(isNew);
        SaleIcon.SetActive(isSale);
        TileButton.SetClickCallbackAction(open);
        PurchaseButton.SetClickCallbackAction(open);
    }

    public void SetPriceText(int price, CrystalPaymentType payment)
    {
        PurchaseButton.SetOffer(payment);
        PurchaseButton.SetPriceText(price == 0 ? Localization.Get("Shop/free") : ShopText.Crystals(price));
    }

    public void SetTicketText(int tickets)
    {
        PurchaseButton.SetOffer(null);
        PurchaseButton.SetPriceText(ShopText.With(tickets, "Shop/shop_71"));
    }

    /// <summary>Takes the mark of a sale away once the player has used it up, and its price as well.</summary>
    public void EndSaleWhen(Func<bool> isOver, Action showUsualPrice) => (isSaleOver, endSale) = (isOver, showUsualPrice);

    /// <summary>Counts down to the end of the sale; where there is none, it keeps telling how many are left, if that is limited.</summary>
    public void SetLimit(DateTime? end, Func<int?> left)
    {
        if (end is null)
        {
            remaining = left;
            ShowRemaining(GameDatabase.Player);
            return;
        }

        limitedEndDate.SetActive(true);
        GameUtility.CountDownTimer.SetTimerText(end.Value, limitedEndDateText, TimeEnum.ZeroDayHours, null, () => limitedEndDateText.Text = Localization.Get("Shop/shop_49"));
    }

    protected override void OnCreated() => GameDatabase.OnPlayerUpdated += ShowRemaining;

    protected override void OnDestroyed() => GameDatabase.OnPlayerUpdated -= ShowRemaining;

    private void ShowRemaining(User player)
    {
        if (isSaleOver?.Invoke() == true)
        {
            SaleIcon.SetActive(false);
            endSale?.Invoke();
        }

        if (remaining?.Invoke() is not { } count)
            return;
        limitedEndDate.SetActive(true);
        limitedEndDateText.Text = ShopText.Remaining(count);
    }
}
