/*
 * Sells a card pack in up to three forms: single packs in a chosen amount, a box, and a daily
 * offer. StartLoading reads the order's data, wires the buttons and draws; from then on DisplayGui
 * redraws everything whenever the amount or the player's data change. A purchase button opens
 * ShopCardConfirmDialog with fresh data, and the answer either closes this dialog or resets the
 * amount. The rate and story buttons first ask the server and open their dialogs with the reply.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Cards;
using Game.Shop;
using Requests.Http;
using static ShopTopReceiveData;

/// <summary>
/// Offers the "card_pack" in all its forms, or for the "card_pack_ticket" where there is one, under the banners of "banner_Url".
/// It answers "Yes" when the offer has come to an end, and "No" when the player leaves.
/// </summary>
public sealed class ShopPackDialog : ShopDialog
{
    public const int PacksInBox = 10;

    /// <summary>Ten are a box.</summary>
    private const int MostForCrystals = 9;
    /// <summary>
    /// Caps both the plus button and the max button when a ticket pays.
    /// </summary>
    private const int MostForTickets = 10;

    [Fill]
    private BannerShow Banner;

    [Fill]
    private SceneObject MainOffer, PackArea, BoxArea, FreeArea, CrystalObj, TicketObj, BoxOffer, OneDayOffer, limitedEndDate, RareConfirm;

    [Fill]
    private ButtonBase CloseButton, Background, RateButton, BoxDetailButton, StoryButton, PackAddButton, PackRemoveButton, FreeButton, BannerButton, MaxButton;

    [Fill]
    private OfferButton PurchaseButton, BoxButton, OneDayButton;

    [Fill]
    private Label NameText, AmountText, BoxDescriptionText, OneDayAmountText, FreeAmountText, TicketText, limitedEndDateText;

    [Fill]
    private Picture TicketImage;

    private CardPack cardPack;
    private CardPackTicket? cardPackTicket;
    /// <summary>
    /// Counts single packs; the box and the daily offer are ordered with an amount of 1. It stays
    /// at 1 or more because the minus button is disabled at 1 and the max button clamps.
    /// </summary>
    private int PurchaseAmount = 1;

    /// <summary>
    /// Null where the pack is not sold in this form, as with the two below; DisplayGui then
    /// switches off its area.
    /// </summary>
    private Variation? pack => FormOf(CardPackVariationType.pack);

    private Variation? box => FormOf(CardPackVariationType.box);

    private Variation? oneDay => FormOf(CardPackVariationType.oneDay);

    private bool IsFree => cardPack.PurchaseType == (int)ShopTop.GachaPurchaseType.reseMara;

    /// <summary>
    /// Packs of this type have separate rates for single packs and boxes, so the box gets a rate
    /// button of its own.
    /// </summary>
    private bool HasRatesByForm => cardPack.cardPackType == CardPackType.rarity;

    /// <summary>
    /// Read from the player's items at each use, so it follows a purchase without being stored
    /// here.
    /// </summary>
    private int Tickets => cardPackTicket is null ? 0 : PackLimits.Tickets(cardPackTicket);

    public override void StartLoading(ScreenData screenData)
    {
        cardPack = screenData.GetValue<CardPack>("card_pack")!;
        cardPackTicket = screenData.GetValue<CardPackTicket>("card_pack_ticket");
        NameText.Text = cardPack.cardPackName;
        if (cardPackTicket is not null)
            TicketImage.LoadTicketSprite(cardPackTicket.MasterId);
        // Needs cardPack and cardPackTicket to be set, as does DisplayGui.
        CreateButton();
        DisplayGui();
        // The event is static and would keep the dialog alive and call it after its end, so
        // OnDestroyed must take the handler off.
        GameDatabase.OnPlayerUpdated += updateUser;
        Banner.GetBanner((screenData.GetValue<List<string>>("banner_Url") ?? []).Select(GameUtility.ImageURL.Stamp), FinishLoading);
    }

    protected override void OnDestroyed() => GameDatabase.OnPlayerUpdated -= updateUser;

    /// <summary>
    /// Leaving in this way answers "No", also for the close button and the background, which are
    /// wired to Cancel.
    /// </summary>
    protected override void Cancel() => OnCloseButtonClicked(false);

    /// <summary>
    /// Where a type occurs twice, the last entry counts.
    /// </summary>
    private Variation? FormOf(CardPackVariationType type) => Array.FindLast(cardPack.variation, form => form.variationType == type);

    /// <summary>Whether the player's tickets pay for so many packs.</summary>
    private bool IsTicket(int packs) => packs * pack!.crystalPaymentAmount <= Tickets;

    private void updateUser(User player) => DisplayGui();

    private void CreateButton()
    {
        OnClick(Cancel, CloseButton, Background);
        OnClick(Banner.changeBannerImage, BannerButton);
        OnClick(postCardPackStoryList, StoryButton);
        OnClick(OnDetailsButtonClicked, RateButton);
        OnClick(OnBoxDetailsButtonClicked, BoxDetailButton);
        OnClick(OnPackAddButtonClicked, PackAddButton);
        OnClick(OnPackRemoveButtonClicked, PackRemoveButton);
        OnClick(OnMaxButtonClicked, MaxButton);
        // The lambda reads the form and the amount at the click, not now, so later changes of
        // PurchaseAmount are ordered correctly.
        OnClick(() => OnPurchaseButtonClicked(pack!, PurchaseAmount, cardPackTicket), PurchaseButton, FreeButton);
        OnClick(() => OnPurchaseButtonClicked(box!, 1, null), BoxButton);
        OnClick(() => OnPurchaseButtonClicked(oneDay!, 1, null), OneDayButton);
    }

    /// <summary>Shows the forms that can be bought now.</summary>
    private void DisplayGui()
    {
        var hasBox = !IsFree && box is not null;
        // The daily offer disappears as soon as today's limit is reached.
        var hasOneDay = !IsFree && oneDay is not null && !PackLimits.IsUsedUpToday(oneDay);
        StoryButton.Show(cardPack.ChapterId > 0);
        // Where rates do not depend on the form, the button is useful even without single packs.
        RateButton.Show(pack is not null || !HasRatesByForm);
        BoxDetailButton.Show(hasBox && HasRatesByForm);
        FreeArea.SetActive(IsFree && pack is not null);
        PackArea.SetActive(!IsFree && pack is not null);
        BoxOffer.SetActive(hasBox);
        OneDayOffer.SetActive(hasOneDay);
        // The daily offer takes the main place if it can be bought and no ticket is in use;
        // otherwise the single packs do. The other one goes next to the box.
        var (main, lesser) = hasOneDay && cardPackTicket is null ? (OneDayOffer, PackArea) : (PackArea, OneDayOffer);
        main.SetParent(MainOffer);
        lesser.SetParent(BoxArea);
        // Reads the state that was set above for PackArea and OneDayOffer, so those calls must
        // come first.
        MainOffer.SetActive(main.ActiveSelf);
        BoxArea.SetActive(hasBox || lesser.ActiveSelf);
        MaxButton.Show(cardPackTicket is not null);
        TicketObj.SetActive(cardPackTicket is not null);
        // With a ticket the crystals are still shown if the lower area is visible, because the box
        // and the daily offer cost crystals.
        CrystalObj.SetActive(!IsFree && (cardPackTicket is null || BoxArea.ActiveSelf));
        TicketText.Text = ShopText.Number(Tickets);
        FreeAmountText.Text = Localization.Format("Shop/shop_68", 1);
        if (pack is not null)
            DisplayPack(pack);
        if (box is not null)
            DisplayBox(box);
        if (oneDay is not null)
        {
            ShowPrice(OneDayButton, oneDay);
            OneDayAmountText.Text = Localization.Format("Shop/shop_90", oneDay.DailyPurchaseLimit, 1);
        }
    }

    private void DisplayPack(Variation form)
    {
        var isForTickets = cardPackTicket is not null;
        var price = PurchaseAmount * form.crystalPaymentAmount;
        AmountText.Text = ShopText.With(PurchaseAmount, "Shop/shop_3");
        PurchaseButton.SetPriceText(ShopText.With(price, isForTickets ? "Shop/shop_72" : "Shop/shop_6"));
        // With tickets the button needs enough for one pack, not for the whole amount; the confirm
        // dialog reports a shortage.
        PurchaseButton.SetOffer(isForTickets ? null : form.crystalPaymentType, !isForTickets || IsTicket(1));
        // Tests the next amount: at 3 packs for 2 tickets each, going to 4 needs 8 tickets, so 7
        // disable the button.
        PackAddButton.ToggleInteractable(isForTickets ? PurchaseAmount < MostForTickets && IsTicket(PurchaseAmount + 1) : PurchaseAmount < MostForCrystals);
        PackRemoveButton.ToggleInteractable(PurchaseAmount > 1);
        // Follows the purchase button, so it must come after SetOffer.
        MaxButton.ToggleInteractable(PurchaseButton.IsInteractable);
    }

    private void DisplayBox(Variation form)
    {
        var remaining = PackLimits.Remaining(cardPack, form);
        ShowPrice(BoxButton, form);
        BoxDescriptionText.Text = Localization.Format("Shop/box_content", 1, PacksInBox, Localization.Get("Shop/shop_3"));
        RareConfirm.SetActive(form.SpecialGachaRarity == (int)CardRarity.SR);
        limitedEndDate.SetActive(remaining is not null);
        // Without a limit the text is filled with 0, but limitedEndDate is hidden.
        limitedEndDateText.Text = ShopText.Remaining(remaining ?? 0);
    }

    private static void ShowPrice(OfferButton button, Variation form)
    {
        button.SetOffer(form.crystalPaymentType);
        button.SetPriceText(ShopText.Crystals(form.crystalPaymentAmount));
    }

    private void SetAmount(int amount)
    {
        // Not checked here: callers must pass a valid amount.
        PurchaseAmount = amount;
        DisplayGui();
    }

    /// <summary>
    /// Keeps no bound of its own; DisplayPack disables the button at the highest amount, as it does
    /// the minus button at 1.
    /// </summary>
    private void OnPackAddButtonClicked() => SetAmount(PurchaseAmount + 1);

    private void OnPackRemoveButtonClicked() => SetAmount(PurchaseAmount - 1);

    private void OnDetailsButtonClicked() => postCardPackRateList(CardPackVariationType.pack);

    private void OnBoxDetailsButtonClicked() => postCardPackRateList(CardPackVariationType.box);

    /// <summary>
    /// No tickets give 1, 4 give 4, and 25 give 10.
    /// </summary>
    private void OnMaxButtonClicked() => SetAmount(Math.Clamp(Tickets, 1, MostForTickets));

    /// <summary>Each purchase has data of its own: a ticket must not stay in them for a box.</summary>
    private void OnPurchaseButtonClicked(Variation form, int amount, CardPackTicket? ticket)
    {
        var price = amount * form.crystalPaymentAmount;
        // An order that cannot be paid is opened all the same, and the confirm dialog then shows
        // what is missing.
        var canPay = IsFree || (ticket is null ? CrystalSplit.Of(price, form.crystalPaymentType).IsCovered : IsTicket(amount));
        var order = ScreenData.Of(("is_purchase", canPay), ("card_pack", cardPack), ("purchase_amount", amount), ("variation", form), ("card_pack_ticket", ticket));
        Open(nameof(ShopCardConfirmDialog), order, onCallbackShopCardConfirmDialog);
    }

    /// <summary>Limits and balances follow the player by themselves.</summary>
    private void onCallbackShopCardConfirmDialog(ScreenResultBase answer)
    {
        // "OneDay" and an answer without data change nothing here.
        switch (answer.GetResultData()?.Result)
        {
            case "Yes":
                OnCloseButtonClicked(true);
                break;
            case "Ticket":
                OnMaxButtonClicked();
                // Sets the amount anew from the tickets that are left, since the old one may now
                // be too high.
                break;
            case "Box":
                SetAmount(1);
                break;
        }
    }

    private void OnCloseButtonClicked(bool report) => Answer(new ScreenResultData(report ? "Yes" : "No"));

    private void postCardPackRateList(CardPackVariationType form) =>
        new ApiCall(GameUrlBuilder.Shop.cardPackRateList(), new CardPackRateListSendData(cardPack.cardPackId, HasRatesByForm ? (int)form : 0)) { Owner = this, IsMasked = true }
            .Send<CardPackRateListReceiveData>(rates => Open(nameof(ShopGachaRateListDialog), ScreenData.Of(("receiveData", rates), ("card_pack", cardPack))));

    /// <summary>
    /// The reply's own cardPack goes out under "card_pack"; it is of another type than the field
    /// cardPack, and the story dialog expects that type.
    /// </summary>
    private void postCardPackStoryList() =>
        new ApiCall(GameUrlBuilder.Shop.cardPackStoryList(), new CardPackStoryListSendData(cardPack.cardPackId)) { Owner = this, IsMasked = true }
            .Send<CardPackStoryListReceiveData>(story => Open(nameof(ShopGachaStoryDialog), ScreenData.Of(("card_pack", story.cardPack))));
}
