/*
 * Builds the catalogue page from copies of two templates, one for sections and one for tiles.
 * displayGui needs the reply in catalogue and the banner downloads ended; AddArea then makes a
 * section for each kind that has offers and hands every offer to the matching Add method, which
 * gets its tile from AddProduct. The recommended section reuses those same methods, so a change to
 * a tile shows in both places. A tap opens a dialog, but packs pass through OnPack first, which
 * turns away those whose time is up.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Const;
using Game.Shop;
using CardPack = ShopTopReceiveData.CardPack;

/// <content>The page: the banners, then a section for each kind of offer.</content>
public sealed partial class ShopTop
{
    /// <summary>The room below the sections that have one.</summary>
    private const float Margin = 30;

    [Fill]
    private ShopBanner Banner;

    [Fill]
    private ShopArea Area;

    [Fill]
    private ShopProduct Product;

    [Fill]
    private SceneObject Contents;

    private void displayGui()
    {
        Banner.SetBanner(packId =>
        {
            // A banner carries only a pack id, so a tap on one whose pack is not in the catalogue
            // does nothing.
            if (Array.Find(catalogue.cardPack, pack => pack.cardPackId == packId) is { } pack)
                OnPack(pack, null);
        });
        AddArea("Recommend", "Shop/shop_34", Margin, catalogue.shopRecommend.OrderBy(entry => entry.SortKey), AddRecommended)?.SetActiveBackGround();
        AddArea("NomalPack", "Shop/shop_35", 0, catalogue.cardPack.OrderBy(pack => pack.DisplaySortKey), AddPack);
        AddArea("ShopDeck", "Shop/shop_83", 0, catalogue.shopDeck.OrderBy(deck => deck.DisplayOrder), AddDeck);
        AddArea("FixedPack", "Shop/shop_94", 0, catalogue.FixedPack.OrderBy(pack => pack.DisplayOrder), AddFixedPack);
        AddArea("Ticket", "Shop/shop_38", Margin, catalogue.ticket, AddTicket);
        AddArea("ShopItem", "Shop/shop_36", Margin, catalogue.shopItem.OrderBy(item => item.DisplaySortKey), AddItem);
    }

    private ShopArea? AddArea<T>(string name, string titleTerm, float margin, IEnumerable<T> offers, Action<ShopArea, T> add)
    {
        // Copied to a list because the number is needed for the height before any tile exists.
        List<T> entries = [.. offers];
        if (entries.Count == 0)
            return null;
        var area = (ShopArea)Area.CopyObject(Contents);
        // The height follows from the entry count: 7 entries in a grid of 3 columns take (7 + 2) /
        // 3 = 3 rows.
        area.Setup(name, Localization.Get(titleTerm), entries.Count, margin);
        entries.ForEach(entry => add(area, entry));
        return area;
    }

    private void AddRecommended(ShopArea area, ShopRecommend entry)
    {
        AddNamed(RecommendType.cardPack, catalogue.cardPack, pack => pack.cardPackId, AddPack);
        AddNamed(RecommendType.itemKey, catalogue.shopItem, item => item.shopItemId, AddItem);
        AddNamed(RecommendType.ticket, catalogue.ticket, ticket => ticket.CardPackTicket.ShopItemId, AddTicket);
        AddNamed(RecommendType.deck, catalogue.shopDeck, deck => deck.ShopDeckId, AddDeck);
        AddNamed(RecommendType.fixedPack, catalogue.FixedPack, pack => pack.Id, AddFixedPack);

        // Of the five calls, only the one whose type equals the entry's can add tiles: a deck
        // entry with MasterId 12 adds the deck whose ShopDeckId is 12, and the others add nothing.
        // An id that the catalogue lacks adds no tile.
        void AddNamed<T>(RecommendType type, T[] offers, Func<T, int> idOf, Action<ShopArea, T> add)
        {
            foreach (var offer in offers.Where(offer => entry.Type == type && idOf(offer) == entry.MasterId))
                add(area, offer);
        }
    }

    private void AddPack(ShopArea area, CardPack pack)
    {
        // A pack with null or empty variations gets no tile; the first variation sets the usual
        // price below.
        if (pack.variation is not [var first, ..])
            return;
        var product = AddProduct(area, pack.cardPackName, pack.NormalImageUrl, pack.IsNew, pack.IsSale, () => OnPack(pack, null));
        // A pack on sale shows the price of its oneDay variation, or the first one's if it has
        // none.
        SetPrice(pack.IsSale == 1 ? Array.Find(pack.variation, form => form.variationType == CardPackVariationType.oneDay) ?? first : first);
        // Must come before SetLimit: without an end date, SetLimit checks at once whether the sale
        // is used up, and would otherwise find no condition until the next player update. One
        // used-up variation is enough to end the sale.
        product.EndSaleWhen(() => pack.variation.Any(PackLimits.IsUsedUpToday), () => SetPrice(first));
        // Passed as a function so that the count is worked out again at each player update.
        // Variations with 3 and 5 left show 3.
        product.SetLimit(EndOf(pack), () => pack.LimitedOnePurchaseFlag == 1 ? 1 : pack.variation.Min(variation => PackLimits.Remaining(pack, variation)));

        void SetPrice(ShopTopReceiveData.Variation form) => product.SetPriceText(form.crystalPaymentAmount, form.crystalPaymentType);
    }

    private void AddTicket(ShopArea area, ShopTopReceiveData.Ticket ticket)
    {
        if (ticket.CardPack is not { variation: [var first, ..] } pack)
            return;
        var product = AddProduct(area, pack.cardPackName, pack.NormalImageUrl, pack.IsNew, pack.IsSale, () => OnPack(pack, ticket.CardPackTicket));
        // For a ticket offer, the first variation's payment amount is the number of tickets.
        product.SetTicketText(first.crystalPaymentAmount);
        product.SetLimit(EndOf(pack), () => null);
    }

    private void AddDeck(ShopArea area, ShopDeck deck) => AddSet(area, deck, nameof(ShopDeckDialog), ShopDeckDialog.Key);

    private void AddFixedPack(ShopArea area, FixedPack pack) => AddSet(area, pack, DialogConst.SHOP_FIXED_PACK_DIALOG, ShopFixedPack.Key);

    private void AddSet(ShopArea area, CardSetOffer offer, string dialog, string key)
    {
        var product = AddProduct(area, offer.Name, offer.LineupImage, offer.IsNew, offer.IsSale, () => Open(dialog, ScreenData.Of((key, offer))));
        product.SetPriceText(offer.Price, offer.PaymentType);
        product.SetLimit(offer.EndAt, () => offer.Remaining);
    }

    private void AddItem(ShopArea area, ShopItem item) =>
        AddProduct(area, item.Title, item.Picture, item.IsNew, item.IsSale, () => Open(nameof(ShopItemDialog), ScreenData.Of((ShopItemDialog.Key, item))))
            .SetPriceText(item.crystalPaymentAmount, item.crystalPaymentType);

    private ShopProduct AddProduct(ShopArea area, string title, string? picture, int isNew, int isSale, Action open)
    {
        var product = (ShopProduct)Product.CopyObject(area.itemList.SceneObject);
        product.Setup(title, picture, isNew == 1, isSale == 1, open);
        return product;
    }

    /// <summary>
    /// The reply is accepted only with userData, so this holds once the page is built. The end can
    /// differ between players, as it is worked out from their registration date.
    /// </summary>
    private DateTime? EndOf(CardPack pack) => pack.EndFor(catalogue.userData!.userRegisterDate);

    private void OnPack(CardPack pack, ShopTopReceiveData.CardPackTicket? ticket)
    {
        // Checked at the tap, since the page can stay open past the end. A pack without an end
        // skips this.
        if (EndOf(pack) is { } end && GameUtility.CountDownTimer.IslimitedDateTime(end))
        {
            ShopNotices.OnLimitedTimeDialog();
            return;
        }

        // Leaves out null and empty addresses. The ticket is null unless the tap came from a
        // ticket tile.
        List<string> banners = [.. pack.GetBanners().OfType<string>().Where(address => address.Length > 0)];
        Open(nameof(ShopPackDialog), ScreenData.Of(("card_pack", pack), ("banner_Url", banners), ("card_pack_ticket", ticket)));
    }
}
