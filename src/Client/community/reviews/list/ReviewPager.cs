using Brannock.UI;
using Engine;
using Requests.Http;

/// <summary>A few buttons for the pages around the one that is shown.</summary>
public sealed class ReviewPager : Component
{
    private int firstPage = 1;

    [Fill]
    private List<ButtonBase> PagerButtonList = [];

    [Fill]
    private Sprite PagerOn;

    [Fill]
    private Sprite PagerOff;

    /// <summary>The player asks for the page of this number, from 1.</summary>
    public event Action<int>? Paged;

    /// <summary>The first of the pages that have a button: the shown one stands in their middle where it can.</summary>
    public static int WindowStart(int page, int pages, int buttons) => Math.Clamp(page - buttons / 2, 1, Math.Max(pages - buttons + 1, 1));

    public void Show(int page, int reviews)
    {
        var pages = (reviews + ReviewDeleteSendData.PageSize - 1) / ReviewDeleteSendData.PageSize;
        firstPage = WindowStart(page, pages, PagerButtonList.Count);
        foreach (var (i, button) in PagerButtonList.Index())
        {
            button.Show(i < pages);
            button.SetText($"{firstPage + i}");
            button.SetSprite(firstPage + i == page ? PagerOn : PagerOff, null);
        }
    }

    protected override void OnStarted()
    {
        foreach (var (i, button) in PagerButtonList.Index())
            button.SetClickCallback(() => Paged?.Invoke(firstPage + i));
    }
}
