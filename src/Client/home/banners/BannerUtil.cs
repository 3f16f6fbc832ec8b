using Brannock.Network;
using R3;

/// <summary>Brings the pictures of banners.</summary>
public static class BannerUtil
{
    /// <summary>Downloads all pictures side by side. Banners without an address are left out.</summary>
    /// <param name="bannerDatas">The banners.</param>
    /// <param name="callback">Gets them in their order once every download has ended, also those whose picture could not be had.</param>
    /// <param name="isMask">Whether the player can touch nothing meanwhile.</param>
    /// <returns>Ends the downloads; then nobody is called back.</returns>
    public static IDisposable GetBanners(IEnumerable<IBanner> bannerDatas, Action<List<IBanner>>? callback, bool isMask)
    {
        var banners = bannerDatas.Where(banner => !string.IsNullOrEmpty(banner.BannerURL)).ToList();
        var left = banners.Count;
        if (left == 0)
        {
            callback?.Invoke(banners);
            return Disposable.Empty;
        }

        return Disposable.Combine([.. banners.Select(banner => Download(banner, isMask, () =>
        {
            if (--left == 0)
                callback?.Invoke(banners);
        }))]);
    }

    /// <summary>Downloads one picture; without an address nobody is called back.</summary>
    public static void GetBanner(IBanner bannerData, Action<IBanner>? callback)
    {
        if (!string.IsNullOrEmpty(bannerData.BannerURL))
            Download(bannerData, false, () => callback?.Invoke(bannerData));
    }

    private static IDisposable Download(IBanner banner, bool isMask, Action ended) => NetworkManager.HttpGetTexture(banner.BannerURL!, response =>
    {
        banner.Texture = response.GetDownloadedTexture();
        ended();
    }, null, isMask);
}
