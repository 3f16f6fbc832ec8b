using Brannock.AdvScroll;

/// <summary>A list or pager over content that is there already; it needs no data.</summary>
public class ShopTopScroll : AdvScrollView
{
    protected override void OnStarted()
    {
        base.OnStarted();
        OnInit();
    }
}
