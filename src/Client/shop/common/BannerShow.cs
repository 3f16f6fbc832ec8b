using Engine;

namespace Game.Shop;

/// <summary>Downloads the banners of an offer and shows them in turn. It owns their pictures.</summary>
public sealed class BannerShow : Component
{
    private const double SecondsEach = 3;
    private const float FadeSeconds = 0.4f;

    [Fill]
    private RawPicture BackImage;

    /// <summary>Lies over the picture, and lets the one before it fade.</summary>
    [Fill]
    private RawPicture Afterimage;

    private List<BannerData> banners = [];
    private IDisposable? downloads;
    private Tween? fading;
    private int bannerCount;

    /// <summary>Calls back when every download has ended, well or not.</summary>
    public void GetBanner(IEnumerable<string?> addresses, Action onLoaded)
    {
        banners = [.. addresses.Select(address => new BannerData { BannerURL = address })];
        downloads = BannerUtil.GetBanners(banners, _ =>
        {
            banners.RemoveAll(banner => banner.Texture is null);
            BackImage.Enabled = banners.Count > 0;
            changeBannerImage();
            onLoaded();
        }, false);
    }

    /// <summary>Shows the next picture. The first step leads to the second one.</summary>
    public void changeBannerImage()
    {
        if (banners.Count == 0)
            return;
        fading?.Kill();
        Afterimage.Texture = BackImage.Texture;
        Afterimage.Color = BackImage.Texture is null ? Color.Clear : Color.White;
        fading = Afterimage.FadeTo(0, FadeSeconds);
        bannerCount = (bannerCount + 1) % banners.Count;
        BackImage.Texture = banners[bannerCount].Texture;
    }

    protected override void OnStarted() => Engine.Timer.Every(SecondsEach, changeBannerImage, this);

    protected override void OnDestroyed()
    {
        downloads?.Dispose();
        banners.ForEach(banner => banner.Texture?.Destroy());
    }
}
