/*
 * Draws one notice in a row and reports taps on its banner button. The button is tied to the
 * noticeData field and not to a certain notice, so a tap reports whichever one onUpdate stored
 * last.
 */
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

/// <summary>Shows a notice: its banner if it has one, its title and day, and whether it is new.</summary>
public sealed class NoticeScrollUpdater : AdvScrollUpdaterBase
{
    [Fill] private ButtonBase BannerButton;
    [Fill] private RawPicture BannerImage;
    [Fill] private SceneObject NewImage;
    [Fill] private Label MessageText;
    [Fill] private Label TimeText;
    private NoticeData noticeData;

    public event Action<NoticeData>? OnClickEvent;

    protected override void onSetup(int index, AdvScrollData scrollData) => BannerButton.SetClickCallback(() => OnClickEvent?.Invoke(noticeData), true);

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        noticeData = scrollData.GetData<NoticeData>(index)!;
        // The parent follows HasBanner but the picture follows the texture, so a notice whose
        // banner has no texture keeps the space without a picture.
        BannerImage.SceneObject.Parent!.SetActive(noticeData.HasBanner);
        BannerImage.Texture = noticeData.Texture;
        BannerImage.Enabled = noticeData.Texture is not null;
        NewImage.SetActive(noticeData.Unread);
        MessageText.Text = noticeData.Title;
        TimeText.Text = noticeData.ShowDateTime;
    }
}
