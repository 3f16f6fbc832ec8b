using Engine;

/// <summary>One of today's missions; the lucky one turns to gold.</summary>
public sealed class DailyMissionPlate : Component
{
    [Fill] private Label DescriptionText;
    [Fill] private Animator PlateAnimation;

    public void Initialize(DailyMissionData mission)
    {
        DescriptionText.Text = mission.Title ?? "";
        PlateAnimation.SetFlag("Plate", mission.DailyLucky);
    }

    public void Show(bool isShown) => SceneObject.SetActive(isShown);
}
