using System.Globalization;
using Server.Guilds;
using Server.State;

namespace Server.Api;

/// <summary>What the calls about guilds share: who may make them, and how a guild is told.</summary>
internal static class GuildCalls
{
    /// <summary>A guild whose master has this grade is a professional one.</summary>
    private const int ProfessionalGrade = 4;

    /// <summary>The caller's guild, in which they must have at least the rights of a role.</summary>
    public static Membership OwnGuild(this Call call, Role least = Role.Member)
    {
        call.World.Guilds.Residents.RunErrands();
        var own = call.World.Guilds.MembershipOf(call.Player) ?? throw GuildCode.NotAMember.Refuse();
        return (least, own.Role) switch
        {
            (Role.Master, not Role.Master) => throw GuildCode.MasterOnly.Refuse(),
            (Role.SubMaster, Role.Member) => throw GuildCode.AdministratorsOnly.Refuse(),
            _ => own,
        };
    }

    /// <summary>A caller who has been taken in meanwhile learns of it by this refusal.</summary>
    public static void RequireNoGuild(this Call call)
    {
        call.World.Guilds.Residents.RunErrands();
        if (call.World.Guilds.MembershipOf(call.Player) is not null)
            throw GuildCode.AlreadyAMember.Refuse();
    }

    /// <summary>The guild of the path. Players type its id.</summary>
    public static Guild NamedGuild(this Call call) =>
        (int.TryParse(TypedText.Key(call.Text("guild_id")), NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? call.World.Guilds.Find(id) : null)
        ?? throw GuildCode.NoSuchGuild.Refuse();

    public static object DescribeGuild(this Call call, Guild guild, bool withMembers = true)
    {
        var members = call.World.Guilds.MembersOf(guild.Id);
        var master = call.World.Guilds.MasterOf(guild.Id);
        return new
        {
            guild_id = $"{guild.Id}",
            name = guild.Name,
            description = call.Player.Choose(guild.Description),
            member_num = members.Count,
            accept_condition = guild.AcceptCondition,
            guild_rank = call.World.Documents.Load<Standing>(master.Id).Grade >= ProfessionalGrade ? 1 : 0,
            leader = call.World.Community.Summarize(master),
            members = call.DescribePlayers(withMembers ? members.Select(member => member.PlayerId) : []),
        };
    }

    public static IEnumerable<object> DescribePlayers(this Call call, IEnumerable<int> ids) => ids.Select(id => call.World.Community.Summarize(call.Players.Find(id)!));
}
