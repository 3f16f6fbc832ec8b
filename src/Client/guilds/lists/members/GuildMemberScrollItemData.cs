using Brannock.AdvScroll;

namespace Game.Guilds;

public sealed class GuildMemberScrollItemData : AdvScrollData
{
    public GuildMemberScrollItemData(List<GuildMember> members) => SetData(members);

    public GuildMemberScrollItemUpdater.Mode Mode { get; init; }

    /// <summary>The player's own entry, whose role decides what they may do to the others.</summary>
    public GuildMember? User { get; init; }

    public Action<GuildMemberItem>? ClickCallback { get; init; }

    public Action<GuildMemberItem, GuildMemberScrollItemButtonHelper.ButtonType>? ClickButtonCallback { get; init; }
}
