/*
 * Adds guild roles to a user who can be followed; opt-in serialization keeps the computed
 * properties out of the JSON.
 */
using Newtonsoft.Json;

[JsonObject(MemberSerialization.OptIn)]
public sealed class GuildMember : FollowUserData
{
    public bool IsMaster => GuildRole == GuildRole.Master;

    public bool IsSubMaster => GuildRole == GuildRole.SubMaster;

    public bool IsAdmin => IsMaster || IsSubMaster;

    public bool IsSelf => GameDatabase.Player.IsSelf(OpenId);

    /// <summary>
    /// Ascending order puts the master first (0), then sub-masters (1), then the rest (99).
    /// </summary>
    public int SortKey => IsMaster ? 0 : IsSubMaster ? 1 : 99;
}
