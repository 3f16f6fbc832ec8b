using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

/// <summary>Shows a banner, and the template's own picture where that of the banner could not be had.</summary>
public sealed class RotationBannerUpdater : AdvScrollUpdaterBase
{
    private BannerData? bannerData;
    private Texture? standIn;

    /// <summary>Fills the place of a picture that could not be had.</summary>
    [Fill] private Color emptyColor;

    private RawPicture BannerImage => field ??= GetComponent<RawPicture>()!;

    private ButtonBase ClickButton => field ??= GetComponent<ButtonBase>()!;

    protected override void OnCreated() => standIn = BannerImage.Texture;

    protected override void onSetup(int index, AdvScrollData scrollData)
    {
        bannerData = scrollData.GetData<BannerData>(index);
        ClickButton.SetClickCallback(() =>
        {
            if (bannerData is not null)
                (scrollData as BannerScrollData)?.BannerClickCallback?.Invoke(bannerData);
        }, true);
    }

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        bannerData = scrollData.GetData<BannerData>(index);
        BannerImage.Texture = bannerData?.Texture ?? standIn;
        BannerImage.Color = BannerImage.Texture is null ? emptyColor : Color.White;
    }
}
