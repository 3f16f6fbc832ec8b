/*
 * Fills a plate from one mission: exactly one of the open and done signs is visible, and the
 * animator flag follows DailyLucky. Show hides plates that have no mission and are therefore never
 * initialized.
 */
using Engine;

/// <summary>One of today's missions; the lucky one turns to gold.</summary>
public sealed class DailyMissionPlate : Component
{
    [Fill] private Label DescriptionText;
    [Fill] private Animator PlateAnimation;
    [Fill] private SceneObject OpenSign, DoneSign;

    public void Initialize(DailyMissionData mission)
    {
        DescriptionText.Text = mission.Title ?? "";
        OpenSign.SetActive(!mission.IsDone);
        DoneSign.SetActive(mission.IsDone);
        PlateAnimation.SetFlag("Plate", mission.DailyLucky);
    }

    public void Show(bool isShown) => SceneObject.SetActive(isShown);
}
