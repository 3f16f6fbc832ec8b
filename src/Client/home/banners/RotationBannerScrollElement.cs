using Brannock.AdvScroll;
using Engine;

/// <summary>A page of banners, one after another.</summary>
public sealed class RotationBannerScrollElement : AdvScrollElement
{
    [Fill]
    public List<RotationBannerUpdater> Items { get; set; } = [];

    private List<IAdvScrollUpdater>? updaters;

    public override List<IAdvScrollUpdater> GetUpdaterList() => updaters ??= [.. Items];
}
