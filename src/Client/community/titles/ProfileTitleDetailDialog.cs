/*
 * Fills its labels from one title while loading, then reports the loading as finished. The list of
 * all titles opens it when a row is touched.
 */
using Brannock.ScreenManagement;
using Engine;

namespace Brannock.UI;

/// <summary>Shows the title that it gets as "TitleData", and whether it goes together with others.</summary>
public sealed class ProfileTitleDetailDialog : CommonDialog
{
    [Fill]
    private Label TitleNameText;

    [Fill]
    private Label CombinationText;

    [Fill]
    private Label HowToText;

    [Fill]
    private ButtonBase DecideButton;

    public override void StartLoading(ScreenData screenData)
    {
        // Without a title an empty one is shown, so the labels get blank texts instead of an
        // error.
        var title = screenData.GetValue<TitleData>("TitleData") ?? new TitleData();
        TitleNameText.Text = title.Title ?? "";
        // A whole title fills all places by itself, hence "No".
        CombinationText.Term = title.TitleType == TitleType.SET ? "Profile/Profile_No" : "Profile/Profile_Yes";
        SetText(HowToText, title.HowTo);
        DecideButton.SetClickCallback(OnYesClicked);
        FinishLoading();
    }
}
