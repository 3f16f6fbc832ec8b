/*
 * Lists the contents of a deck offer from the reply that ShopDeckDialog fetched. StartLoading
 * wires the buttons, copies a template icon for each distinct card and shield, and leaves the end
 * of loading to the banner request.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.WebviewManagement;
using Engine;
using Game.Cards;
using Game.Shop;
using Requests.Http;

/// <summary>Shows the cards and shields of "deck_shop_show", each once.</summary>
public sealed class ShopDeckDescriptionDialog : ShopDialog
{
    [Fill]
    private BannerShow Banner;

    [Fill]
    private Label DescriptionText;

    [Fill]
    private ButtonBase CloseButton, Background, PageButton;

    [Fill]
    private CardDetailCardMaster ShopCardIcon, ShopShieldIcon;

    [Fill]
    private SceneObject CardContents, ShieldContents;

    public override void StartLoading(ScreenData screenData)
    {
        var deckShopShow = screenData.GetValue<DeckShopShowReceiveData>("deck_shop_show")!;
        OnClick(Cancel, CloseButton, Background);
        OnClick(() => WebViewManager.Instance?.DisplayWebpage(deckShopShow.WebviewUrl!), PageButton);
        // The button shows only when there is an address, which is what lets its handler use
        // WebviewUrl without a check.
        PageButton.Show(!string.IsNullOrEmpty(deckShopShow.WebviewUrl));
        DescriptionText.Text = deckShopShow.Description ?? "";

        // Sorted by Index before counting: card ids 7, 7, 9 give one icon for 7 marked 2 and one
        // for 9 marked 1.
        foreach (var (id, copies) in (deckShopShow.Cards ?? []).OrderBy(entry => entry.Index).CountBy(entry => entry.MasterCardId))
            AddIcon(ShopCardIcon, CardContents, ShopCards.Card(id))?.SetCardNumText(copies);
        foreach (var id in (deckShopShow.Shields ?? []).OrderBy(entry => entry.Index).Select(entry => entry.MasterShieldId).Distinct())
            AddIcon(ShopShieldIcon, ShieldContents, ShopCards.Shield(id));
        // Called with an empty list when there is no banner, because FinishLoading is handed over
        // only here.
        Banner.GetBanner(deckShopShow.DetailBannerUrl is { Length: > 0 } address ? [GameUtility.ImageURL.Stamp(address)] : [], FinishLoading);
    }

    /// <summary>
    /// Returns null and adds no icon when there is no card data for the id.
    /// </summary>
    private CardDetailCardMaster? AddIcon(CardDetailCardMaster template, SceneObject contents, UICardData? card)
    {
        if (card is null)
            return null;
        var icon = (CardDetailCardMaster)template.CopyObject(contents);
        icon.SetCardIconSprite(card, false, null);
        OnClick(() => ShopCards.ShowDetail(ScreenManager, card), icon.GetComponent<ButtonBase>());
        return icon;
    }
}
