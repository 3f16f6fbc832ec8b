using Brannock.AdvScroll;

/// <summary>The banners of a strip, and who hears which one was tapped.</summary>
public sealed class BannerScrollData : AdvScrollData
{
    public Action<BannerData>? BannerClickCallback { get; set; }
}
