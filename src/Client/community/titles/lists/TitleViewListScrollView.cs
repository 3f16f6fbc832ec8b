/*
 * Opens the detail dialog through the screen above the list. Without such a screen nothing opens,
 * but the event is still raised.
 */
using Brannock.ScreenManagement;

namespace Game.Profile.Title;

/// <summary>A touch shows more about a title.</summary>
public sealed class TitleViewListScrollView : TitleListScrollView
{
    protected override void Element_OnClickEvent(TitleData title)
    {
        GetComponentAbove<ScreenBase>()?.ScreenManager.DisplayDialog("ProfileTitleDetailDialog", ScreenData.Of(("TitleData", title)), ScreenOption.OnScreen);
        base.Element_OnClickEvent(title);
    }
}
