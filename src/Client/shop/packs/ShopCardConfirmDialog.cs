/*
 * Shows an order from ShopPackDialog either as a question or, when "is_purchase" is false, as a
 * shortage with just an OK button. A confirmed order goes out through Pay; its reply is booked in
 * onCardSetPurchaseResponse, which then starts ChangeGachaScene. That coroutine loads the opening
 * scene, waits until it is gone and opens GachaResultDialog. When the results close, onClose reads
 * the limits as they stand after the purchase and picks the answer that tells ShopPackDialog what
 * to do next.
 */
using System.Collections;
using Brannock.Network;
using Brannock.SceneManagement;
using Brannock.ScreenManagement;
using Brannock.Sound;
using Brannock.UI;
using Engine;
using Game.Shop;
using Requests.Http;
using static ShopTopReceiveData;

/// <summary>
/// Confirms an order of packs, or tells what is missing for it. It stays while the packs are opened and their results are shown.
/// It answers "Yes" when the pack's dialog is to close, and "Box", "OneDay" or "Ticket" when a purchase has changed what that offers.
/// </summary>
public sealed class ShopCardConfirmDialog : PurchaseDialog
{
    private const int SaleIsOver = 702041;

    [Fill]
    private OrderSummary Summary;

    [Fill]
    private SceneObject WaitingBlock, PackTextObj, ShortageTitle, ShortageTextObj, CrystalHint, TicketAreaObj, FreePlayObj;

    [Fill]
    private ButtonBase OkButton;

    [Fill]
    private Label TicketText, FreePlayText, ShortagePriceText;

    [Fill]
    private Picture TicketImage;

    private CardPack CardPack;
    /// <summary>
    /// The form being bought. With a ticket it still gives the price of a pack and the id under
    /// which PackLimits counts.
    /// </summary>
    private Variation variation;
    private CardPackTicket? cardPackTicket;
    private int PurchaseCount;

    private bool IsBox => variation.variationType == CardPackVariationType.box;

    /// <summary>
    /// An order with a ticket is not free, even for a pack of the free type, so useCrystal then
    /// gives its price in tickets.
    /// </summary>
    private bool IsFree => cardPackTicket is null && CardPack.PurchaseType == (int)ShopTop.GachaPurchaseType.reseMara;

    /// <summary>The price, in crystals or in tickets.</summary>
    private int useCrystal => IsFree ? 0 : variation.crystalPaymentAmount * PurchaseCount;

    /// <summary>Whether the offer can be bought again after a purchase.</summary>
    private bool IsLimitedPurchaseCount => CardPack.LimitedOnePurchaseFlag != 1 && PackLimits.Remaining(CardPack, variation) is null or > 0;

    /// <summary>Whether the offer has a limit, and purchases are left of it.</summary>
    private bool IsBoxPurchaseCount => PackLimits.Remaining(CardPack, variation) > 0;

    /// <summary>Whether today's limit, if there is one, allows another purchase.</summary>
    private bool IsOneDayPurchaseCount => !PackLimits.IsUsedUpToday(variation);

    public override void OnInitialize(ScreenData screenData)
    {
        CardPack = screenData.GetValue<CardPack>("card_pack")!;
        variation = screenData.GetValue<Variation>("variation")!;
        // Null for an order in crystals; this decides the currency throughout the dialog.
        cardPackTicket = screenData.GetValue<CardPackTicket>("card_pack_ticket");
        PurchaseCount = screenData.GetValue<int>("purchase_amount");
        OnClick(Cancel, OkButton);
        DisplayGui(screenData.GetValue<bool>("is_purchase"));
    }

    protected override void OnPurchaseButtonClicked()
    {
        WaitingBlock.SetActive(true);
        // The order names either the form or the ticket, and sends 0 for the other.
        var order = cardPackTicket is null
            ? new CardSetPurchaseSendData(variation.cardPackVariationId, 0, PurchaseCount, CardPack.LimitedSaleType)
            : new CardSetPurchaseSendData(0, cardPackTicket.CardPackTicketId, PurchaseCount, 0);
        Pay<ShopCardPurchaseReceiveData>(GameUrlBuilder.Shop.cardPackPurchase(), order, onCardSetPurchaseResponse, reply => reply.userCardPack.Length > 0);
    }

    protected override void CatchUp()
    {
        // Lifts the block that OnPurchaseButtonClicked has laid over the dialog.
        WaitingBlock.SetActive(false);
        base.CatchUp();
    }

    protected override bool TakeRefusal(int code)
    {
        // Other codes are left to the caller by returning false.
        if (code != SaleIsOver)
            return false;
        Report("Yes");
        ShopNotices.OnLimitedTimeDialog();
        return true;
    }

    private void DisplayGui(bool isPurchase)
    {
        var isForTickets = cardPackTicket is not null;
        // PurchaseCount counts boxes here when the form is a box, and ShopPackDialog orders just
        // one, so the cards are those of PacksInBox packs. Three single packs give 3 *
        // GachaCard.Slots.
        var cards = GachaCard.Slots * (IsBox ? ShopPackDialog.PacksInBox : PurchaseCount);
        var amount = Localization.Format("Shop/pack_amount", PurchaseCount, ShopText.Unit(PurchaseCount, IsBox ? "Shop/shop_75" : "Shop/shop_2"), cards);
        Summary.Show(CardPack.cardPackName, CardPack.NormalImageUrl, amount, ShopText.With(useCrystal, isForTickets ? "Shop/shop_72" : "Shop/shop_6"));
        PackTextObj.SetActive(isPurchase);
        ShortageTitle.SetActive(!isPurchase);
        ShortageTextObj.SetActive(!isPurchase);
        CrystalHint.SetActive(!isPurchase && !isForTickets);
        PurchaseButton.Show(isPurchase);
        // OkButton takes the place of both the purchase and the close button when the order cannot
        // be paid.
        OkButton.Show(!isPurchase);
        CloseButton.Show(isPurchase);
        Balances.SceneObject.SetActive(isPurchase && !isForTickets && !IsFree);
        TicketAreaObj.SetActive(isPurchase && isForTickets);
        FreePlayObj.SetActive(IsFree);
        FreePlayText.Text = Localization.Format("Shop/shop_74", 1);
        if (cardPackTicket is null)
            CrystalCalc();
        else
            TicketCalc(cardPackTicket);
    }

    private void CrystalCalc()
    {
        var split = CrystalSplit.Of(useCrystal, variation.crystalPaymentType);
        Balances.ShowSpending(split);
        ShortagePriceText.Text = ShopText.With(split.Shortage, "Shop/shop_73");
    }

    private void TicketCalc(CardPackTicket ticket)
    {
        var owned = PackLimits.Tickets(ticket);
        TicketImage.LoadTicketSprite(ticket.MasterId);
        TicketText.Text = ShopText.Change(owned, owned - useCrystal);
        // With 2 tickets owned and a price of 5, this tells of 3 missing.
        ShortagePriceText.Text = ShopText.With(useCrystal - owned, "Shop/shop_72");
    }

    private void onCardSetPurchaseResponse(ShopCardPurchaseReceiveData reply)
    {
        // Booked even if the dialog is gone by now, because the purchase has been made; just the
        // opening needs the dialog to exist.
        Haul.Store(reply);
        PackLimits.Count(CardPack, variation);
        // The tickets are taken off here, at the same price that the dialog showed, while the
        // balances come from the reply. A ticket without a record is skipped.
        if (cardPackTicket is not null)
            GameDatabase.Player.UserItemDic.GetValueOrDefault(cardPackTicket.MasterId)?.Num -= useCrystal;
        Holdings.SetBalances(reply.userData);
        if (this.Exists())
            StartTask(ChangeGachaScene());
    }

    /// <summary>The results follow also where the scene cannot be loaded. Until then the dialog stays, and nobody can leave it.</summary>
    private IEnumerator ChangeGachaScene()
    {
        canClose = false;
        SetCanvasInteractable(false);
        var scenes = GameSceneManager.Instance!;
        SoundManager.Instance?.StopBGM(true, 1);
        scenes.LoadScene(GachaMain.SceneName, true, LoadSceneMode.Additive, _ => ShowOpening(scenes), null);
        // While the scene loads, the first condition holds; ShowOpening then makes it the active
        // scene, and the second holds until it is unloaded. If loading fails, neither holds, and
        // the results open at once.
        yield return Wait.While(() => scenes.IsSceneLoading(GachaMain.SceneName) || scenes.ActiveScene == GachaMain.SceneName);
        WaitingBlock.SetActive(false);
        Open(nameof(GachaResultDialog), null, _ => onClose());
    }

    /// <summary>The question is answered, and must not shine through when the results open after the packs.</summary>
    private void ShowOpening(GameSceneManager scenes)
    {
        SetAlpha(0);
        scenes.SetActiveScene(GachaMain.SceneName, true);
    }

    private void onClose()
    {
        // PackLimits.Count has already noted this purchase: with a limit of 1 nothing is left and
        // the answer is "Yes", with a limit of 3 two are left and it becomes "Box".
        if (!IsLimitedPurchaseCount)
        {
            Report("Yes");
            ShopNotices.OnLimitedCountDialog(CardPack.LimitedPurchaseCount);
            return;
        }

        // The first match wins, so a purchase by ticket answers "Box" where a limit has purchases
        // left. A pack without limits, bought with crystals, answers null.
        Report(IsBoxPurchaseCount ? "Box" : !IsOneDayPurchaseCount ? "OneDay" : cardPackTicket is not null ? "Ticket" : null);
    }

    private void Report(string? text) => Answer(text is null ? null : new ScreenResultData(text));
}
