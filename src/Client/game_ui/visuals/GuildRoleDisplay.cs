/*
 * Switches both badges on every call, so a reused object keeps no badge of an earlier role; any
 * other role hides both.
 */
using Engine;

/// <summary>The badge of a guild's master or sub-master.</summary>
public sealed class GuildRoleDisplay : Component
{
    [Fill]
    private GuildRole guildRole;

    [Fill]
    private SceneObject masterDisplay;

    [Fill]
    private SceneObject subMasterDisplay;

    public void Display(GuildRole role)
    {
        guildRole = role;
        masterDisplay.SetActive(guildRole == GuildRole.Master);
        subMasterDisplay.SetActive(guildRole == GuildRole.SubMaster);
    }
}
