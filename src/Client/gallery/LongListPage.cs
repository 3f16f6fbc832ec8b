using Brannock.AdvScroll;
using Engine;

namespace Brannock.Gallery;

/// <summary>A list as long as any in the game.</summary>
public class LongListPage : GalleryPage
{
    private const int Count = 1500;

    [Fill]
    private AdvScrollView rows;

    protected override void OnStarted() => rows.OnInit(GalleryItem.MakeList("カード", Count));
}
