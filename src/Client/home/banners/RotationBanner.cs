/*
 * Shows banners in a scroller and keeps a row of dots in step with it. Setup is the way in: the
 * first list goes through Initialize, which sizes the dots and hooks up the scroller, and later
 * lists go through Refresh. Both wrap the list for the scroller, whose taps come back out as
 * BannerClickEvent and whose page changes reach ShowDot. The list held here also decides whose
 * textures are destroyed, on replacement and at the component's end.
 */
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

/// <summary>Banners that turn by themselves, with a dot for each. It owns their pictures.</summary>
public sealed class RotationBanner : Component
{
    [Fill]
    private AdvScrollView RotationBannerScroller;

    [Fill]
    private ToggleButtonGroup ToggleButtonGroup;

    /// <summary>Whether there are dots.</summary>
    [Fill]
    private bool displayButtons = true;

    private bool isInitialized;
    private List<BannerData> bannerDataList = [];

    public event Action<BannerData>? BannerClickEvent;

    /// <summary>Shows banners in place of those that were there, whose pictures go.</summary>
    public void Setup(List<BannerData>? bannerDataList, Action? callback)
    {
        // Kept aside so that the old pictures go only after the scroller has been given the new
        // list.
        var old = this.bannerDataList;
        this.bannerDataList = bannerDataList ?? old;
        if (isInitialized && bannerDataList is not null)
            Refresh(bannerDataList);
        else
            Initialize(bannerDataList);
        // Banners are compared by reference, so an object found in both lists keeps its picture.
        // After a null list both sides are the same and nothing is destroyed.
        DestroyPictures(old.Except(this.bannerDataList));
        callback?.Invoke();
    }

    public void Initialize(List<BannerData>? bannerDataList)
    {
        if (bannerDataList is null)
        {
            Log.Error("[RotationBanner]: Bannerデータがありません");
            return;
        }

        if (isInitialized)
            return;
        if (displayButtons)
            ToggleButtonGroup.Initialize(bannerDataList.Count, 0);
        else
            ToggleButtonGroup.SceneObject.SetActive(false);
        if (bannerDataList.Count <= 1)
            RotationBannerScroller.Auto = false;
        RotationBannerScroller.SetEnable(bannerDataList.Count > 1);
        RotationBannerScroller.OnItemChangeDetected += ShowDot;
        RotationBannerScroller.OnInit(ToScrollData(bannerDataList));
        isInitialized = true;
    }

    protected override void OnDestroyed()
    {
        DestroyPictures(bannerDataList);
        bannerDataList = [];
    }

    private static void DestroyPictures(IEnumerable<BannerData> banners)
    {
        foreach (var banner in banners)
            banner.Texture?.Destroy();
    }

    private void Refresh(List<BannerData> banners)
    {
        if (displayButtons)
            ToggleButtonGroup.OnRefresh(banners.Count);
        RotationBannerScroller.SetEnable(banners.Count > 1);
        RotationBannerScroller.OnRefresh(ToScrollData(banners));
    }

    private BannerScrollData ToScrollData(List<BannerData> banners)
    {
        // The event is read at the moment of the tap, so handlers added after Setup are heard too.
        var data = new BannerScrollData { BannerClickCallback = banner => BannerClickEvent?.Invoke(banner) };
        data.SetData(banners);
        return data;
    }

    private void ShowDot(int newIndex, int oldIndex)
    {
        if (displayButtons && newIndex >= 0 && newIndex < bannerDataList.Count)
            ToggleButtonGroup.SetOn(newIndex, true, false);
    }
}
