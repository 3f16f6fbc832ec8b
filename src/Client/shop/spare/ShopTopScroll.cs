using Brannock.AdvScroll;

/// <summary>A list or pager over content that is there already; it needs no data.</summary>
public class ShopTopScroll : AdvScrollView
{
    /// <summary>Does nothing: its banners are in it already.</summary>
    public void BannerSet()
    {
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        OnInit();
    }
}
