using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

/// <summary>The banners above the catalogue, with arrows that turn them. Each leads to a card pack.</summary>
public sealed class ShopBanner : Component
{
    [Fill]
    private RotationBanner Strip;

    [Fill]
    private AdvScrollView Pages;

    [Fill]
    private ButtonBase ArrowLeft, ArrowRight;

    private List<BannerData> banners = [];
    private IDisposable? downloads;

    /// <summary>Calls back when every download has ended, well or not.</summary>
    public void GetBanner(IEnumerable<ShopTopBanner> records, Action onLoaded)
    {
        banners = [.. records.Select(record => new BannerData { Id = record.masterId, BannerURL = record.bannerUrl })];
        downloads = BannerUtil.GetBanners(banners, _ => onLoaded(), false);
    }

    /// <summary>Shows the banners that have come, in the server's order.</summary>
    /// <param name="open">Takes the id of the pack whose banner was tapped.</param>
    public void SetBanner(Action<int> open)
    {
        banners.RemoveAll(banner => banner.Texture is null);
        if (banners.Count == 0)
            return;
        SceneObject.SetActive(true);
        Strip.Setup(banners, null);
        Strip.BannerClickEvent += banner => open(banner.Id);
        ArrowLeft.SetClickCallback(Pages.MoveToPrev);
        ArrowRight.SetClickCallback(Pages.MoveToNext);
    }

    protected override void OnDestroyed()
    {
        downloads?.Dispose();
        banners.ForEach(banner => banner.Texture?.Destroy());
    }
}
