using Engine;

/// <summary>A gauge of how lively versus battles are, beside the name of the player's grade.</summary>
public sealed class VersusVoltage : Component
{
    [Fill] private Transform gaugeRect;

    /// <summary>The width at 100 percent.</summary>
    [Fill] private float gaugeLength = 374;
    [Fill] private SceneObject bronzeObject, silverObject, goldObject, platinmObject, diamondObject;

    protected override void OnCreated()
    {
        gaugeRect.SizeDelta = gaugeRect.SizeDelta with { X = gaugeLength * GameDatabase.VersusVoltage / 100 };
        SceneObject[] grades = [bronzeObject, silverObject, goldObject, platinmObject, diamondObject];
        grades.ElementAtOrDefault(GameDatabase.Player.RankGrade - 1)?.SetActive(true);
    }
}
