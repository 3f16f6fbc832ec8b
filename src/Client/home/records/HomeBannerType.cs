/// <summary>Where a banner of the home screen leads.</summary>
public enum HomeBannerType
{
    Shop = 1,
    Mission = 2,
    WebView = 3,
}
