using Brannock.AdvScroll;
using Engine;

namespace Brannock.Gallery;

/// <summary>Pages that turn to the side, each with a list of its own.</summary>
public class PagedListsPage : GalleryPage
{
    [Fill]
    private AdvScrollView pager;

    protected override void OnStarted() =>
        pager.OnInit(AdvScrollUtility.GetScrollData(Array.ConvertAll(["一のページ", "二のページ", "三のページ", "四のページ"], name => GalleryItem.MakeList(name, 40)).ToList()));
}
