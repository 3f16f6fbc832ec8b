using Engine;

/// <summary>Says whether a guild decides on who comes in.</summary>
public sealed class GuildApprovalDisplay : Component
{
    [Fill]
    private SceneObject on;

    [Fill]
    private SceneObject off;

    public void Show(GuildApproval approval)
    {
        on.SetActive(approval != GuildApproval.None);
        off.SetActive(approval == GuildApproval.None);
    }
}
