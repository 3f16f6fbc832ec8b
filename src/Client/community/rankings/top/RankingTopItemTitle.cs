/*
 * Heads one ranking section: a call to Setup fills the title, switches the markers for the kind of
 * points, and ties the help button to the text for that ranking type.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>A section's heading, with the kind of points that count there and a word of help.</summary>
public sealed class RankingTopItemTitle : Component
{
    [Fill]
    private Label title;

    [Fill]
    private SceneObject ratingPoint;

    [Fill]
    private SceneObject battlePoint;

    [Fill]
    private ButtonBase helpButton;

    public void Setup(RankingType type, RankingPointType points)
    {
        var help = type switch
        {
            RankingType.Season => "Ranking/RankingHelp1",
            RankingType.Monthly => "Ranking/RankingHelp2",
            RankingType.Weekly => "Ranking/RankingHelp3",
            RankingType.Daily => "Ranking/RankingHelp4",
            _ => null,
        };
        title.Text = RankingInfo.TypeText(type);
        ratingPoint.SetActive(points == RankingPointType.RatingPoint);
        battlePoint.SetActive(points == RankingPointType.BattlePoint);
        helpButton.Show(help is not null);
        // The text is looked up only on a press. A type without help leaves a null key here, and
        // hiding the button above is what keeps that key from being used.
        helpButton.SetClickCallback(() => ShowHelp(Localization.Get(help!)), true);
    }

    private static void ShowHelp(string text) =>
        ScreenManager.Main?.DisplayDialog("HelpDialog", ScreenData.Of(("CommonDialogData", new CommonDialogData { Description = text })), ScreenOption.OnScreen);
}
