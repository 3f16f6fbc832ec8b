using Game.Const;

/// <summary>A guild as one answer of the server has told it.</summary>
public sealed class Guild(string guildId, GuildData guildData, GuildMaster guildMaster, IEnumerable<GuildMember> memberList)
{
    /// <summary>
    /// Replaces missing parts with empty ones. An answer without members therefore gives a guild
    /// whose Self is null, just as if the player were not listed.
    /// </summary>
    public Guild(GuildResponseBase answer)
        : this(answer.GuildId ?? "", answer, answer.Master ?? new GuildMaster(), answer.Members ?? [])
    {
    }

    public string GuildId => guildId;

    public string Name => guildData.Name ?? "";

    public string Description => guildData.Description ?? "";

    public GuildRank GuildRank => guildData.GuildRank;

    public int NumMembers => guildData.NumMembers;

    public GuildApproval Approval => guildData.Approval;

    public GuildMaster Master => guildMaster;

    public IEnumerable<GuildMember> MemberList => memberList;

    /// <summary>
    /// Goes by the count the server sends, not by the length of the member list.
    /// </summary>
    public bool IsMemberFull => NumMembers >= GuildConst.GUILD_MEMBER_MAX;

    /// <summary>The player's own entry; none where they are no member.</summary>
    public GuildMember? Self => memberList.FirstOrDefault(member => member.IsSelf);

    public string NumMembersText => $"{NumMembers}/{GuildConst.GUILD_MEMBER_MAX}";

    /// <summary>
    /// Builds a new list on each call, lowest sort key first; members with equal keys keep the
    /// order of the answer.
    /// </summary>
    public List<GuildMember> MembersByRole() => [.. memberList.OrderBy(member => member.SortKey)];
}
