using Engine;

/// <summary>A banner of the home screen.</summary>
public sealed class BannerData : IBanner
{
    public BannerData()
    {
    }

    public BannerData(int id, string bannerUrl, string url)
    {
        Id = id;
        BannerURL = bannerUrl;
        Url = url;
    }

    /// <summary>A <see cref="HomeBannerType"/>.</summary>
    public int Type { get; set; }

    public int Id { get; set; }

    public string? Name { get; set; }

    /// <summary>The page behind it.</summary>
    public string? Url { get; set; }

    public Texture? Texture { get; set; }

    public string? BannerURL { get; set; }
}
