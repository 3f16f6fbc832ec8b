using Brannock.ScreenManagement;
using Engine;
using Game.Shop;
using Requests.Http;

/// <summary>The catalogue. It asks for it each time it opens, and appears once that and its banners have come.</summary>
public sealed partial class ShopTop : ScreenBase
{
    /// <summary>Stands in place of a catalogue that could not be had.</summary>
    [Fill]
    private SceneObject ClosedNotice;

    /// <summary>For a page that somebody waits for; the menu's own has nothing below it.</summary>
    [Fill]
    private SceneObject CloseButton;

    private ShopTopReceiveData catalogue = new();

    /// <summary>How a pack is paid for.</summary>
    public enum GachaPurchaseType
    {
        none = 0,
        crystal = 1,
        cardPackTicket = 2,

        /// <summary>It costs nothing.</summary>
        reseMara = 3,
        Present = 4,
    }

    public override void StartLoading(ScreenData screenData)
    {
        CloseButton.SetActive(screenCallback is not null);
        postShopTop();
    }

    public void OnRetryClicked() => ShopNotices.ReopenShop();

    public void OnCloseButtonClicked()
    {
        CloseScreen();
        screenCallback?.Invoke(new ScreenResultData("Yes"));
    }

    private void postShopTop() => new ApiCall(GameUrlBuilder.Shop.Top(), Holdings.CatalogueQuestion) { Owner = this, OnFailure = ShowClosed }
        .Send<ShopTopReceiveData>(onTopResponse, reply => reply.userData is not null);

    private void ShowClosed()
    {
        ClosedNotice.SetActive(true);
        FinishLoading();
    }

    private void onTopResponse(ShopTopReceiveData reply)
    {
        catalogue = reply;
        Holdings.SetLimits(reply);
        if (!GameDatabase.IsExamination)
            GetshopBurn();
        Banner.GetBanner(reply.shopTopBanner, () =>
        {
            displayGui();
            FinishLoading();
        });
    }

    /// <summary>Posters do not hold up the page.</summary>
    private void GetshopBurn()
    {
        foreach (var poster in catalogue.shopBurn)
            BannerUtil.GetBanner(new BannerData { BannerURL = poster.imageUrl }, onShopBurnResponse);
    }

    private void onShopBurnResponse(IBanner poster)
    {
        if (!this.Exists())
            poster.Texture?.Destroy();
        else if (poster.Texture is { } texture)
            Open(nameof(ShopBangDialog), ScreenData.Of(("card_image", texture)));
    }

    private static void Open(string dialog, ScreenData data) => ScreenManager.Main?.DisplayDialog(dialog, data, ScreenOption.OnScreen);
}
