using System.Numerics;
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

/// <summary>A page of banners, one after another.</summary>
public sealed class RotationBannerScrollElement : AdvScrollElement
{
    [Fill]
    public List<RotationBannerUpdater> Items { get; set; } = [];

    private List<IAdvScrollUpdater>? updaters;

    public override List<IAdvScrollUpdater> GetUpdaterList() => updaters ??= [.. Items];

    /// <summary>Plain elements never set their updaters up, but banners bind their buttons there.</summary>
    public override void OnSetup(ScrollOption scrollOption, int elementIndex, int dataIndex, AdvScrollData? scrollData, Vector2? pos = null)
    {
        base.OnSetup(scrollOption, elementIndex, dataIndex, scrollData, pos);
        onSetup(scrollOption, dataIndex, scrollData);
    }
}
