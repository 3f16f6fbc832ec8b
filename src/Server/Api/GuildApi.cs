/*
 * Runs a guild from founding to dissolution, with its offices and its chat. Nearly every call
 * starts with OwnGuild, which finds the caller's membership and refuses those whose role is too
 * low; Create instead requires that there is none. Calls aimed at somebody else then pass through
 * OtherMember, so both sides are checked before anything changes. Refusals are thrown as guild
 * codes, and changes go through the guild roll of the world.
 */
using System.Globalization;
using Server.Community;
using Server.Guilds;
using Server.State;

namespace Server.Api;

/// <summary>A guild's life, its offices and its chat.</summary>
internal static class GuildApi
{
    private const int MostSubMasters = 3;

    public static void AddTo(ApiRoutes api)
    {
        // The fixed word wins over the placeholder of the next route, so "self" is not taken for a
        // guild id.
        api.Add("guild/show/self", ShowOwn);
        api.Add("guild/show/{guild_id}", call => call.DescribeGuild(call.NamedGuild()));
        api.Add("guild/search/{guild_id}", call => call.DescribeGuild(call.NamedGuild()));
        api.Add<Founding>("guild/create", Create);
        api.Add<NewName>("guild/update_name", (call, request) => Update(call, guild => guild with { Name = request.Name }));
        api.Add<NewDescription>("guild/update_description", (call, request) => Update(call, guild => guild with { Description = Typed(request.Description) }));
        api.Add<NewCondition>("guild/update_accept_condition", (call, request) => Update(call, guild => guild with { AcceptCondition = request.AcceptCondition }));
        api.Add("guild/leave", Leave);
        api.Add("guild/dissolve", Dissolve);
        api.Add("guild/delegate_leader/{open_id}", HandOver);
        api.Add("guild/assign_sub_leader/{open_id}", Appoint);
        api.Add("guild/oust_sub_leader/{open_id}", Dismiss);
        api.Add("guild/expel/{open_id}", Expel);
        api.Add("guild_chat/entry", EnterChat);
        api.Add("guild_chat/latest_timestamp", call => new { _latest_guild_chat_timestamp = call.World.Guilds.Chat.LatestTimestamp(call.OwnGuild().GuildId) });
        api.Add("guild_chat/delete/{timestamp}", DeleteMessage);
    }

    /// <summary>
    /// Passes the least role on to OwnGuild, so whoever gets a guild back from here has the right
    /// to act on it.
    /// </summary>
    private static Guild Own(Call call, Role least) => call.World.Guilds.Find(call.OwnGuild(least).GuildId)!;

    /// <summary>A member who was taken in has seen it now; for the administrators there may be requests to look at.</summary>
    private static object ShowOwn(Call call)
    {
        var own = call.OwnGuild();
        if (own.Role == Role.Member)
            call.Load<Profile>().FirstNewOffer = null;
        return call.DescribeGuild(call.World.Guilds.Find(own.GuildId)!);
    }

    /// <summary>
    /// Players type one text, but a description is a phrase from which each reader's language is
    /// chosen, so both sides get the same. Null becomes empty.
    /// </summary>
    private static Phrase Typed(string? text) => new(text ?? "", text ?? "");

    private static object Create(Call call, Founding request)
    {
        call.RequireNoGuild();
        // Ids of guilds are sent as text, here and in the other answers.
        return new { guild_id = $"{call.World.Guilds.Found(call.Player, request.Name, Typed(request.Description), request.AcceptCondition)}" };
    }

    private static object Update(Call call, Func<Guild, Guild> change)
    {
        // The role is checked before the change is applied. The change yields a copy of the guild
        // record, so without the Save below it would be lost.
        var guild = change(Own(call, Role.Master));
        call.World.Guilds.Save(guild);
        return new { guild_id = $"{guild.Id}" };
    }

    private static object Leave(Call call)
    {
        var own = call.OwnGuild();
        // Describing a guild needs its master, so a master can't just walk out. They hand the
        // guild over first or dissolve it.
        if (own.Role == Role.Master)
            throw GuildCode.MasterStays.Refuse();
        call.World.Guilds.Remove(own.GuildId, call.Player);
        return Answer.Empty;
    }

    private static object Dissolve(Call call)
    {
        call.World.Guilds.Dissolve(call.OwnGuild(Role.Master).GuildId);
        return Answer.Empty;
    }

    private static object HandOver(Call call)
    {
        // The heir has to be found before any role changes; otherwise a wrong id could cost the
        // guild its master. The caller then steps down before the heir rises.
        var (heir, _) = OtherMember(call, call.OwnGuild(Role.Master));
        call.World.Guilds.Appoint(call.Player, Role.Member);
        call.World.Guilds.Appoint(heir, Role.Master);
        return Answer.Empty;
    }

    private static object Appoint(Call call)
    {
        var own = call.OwnGuild(Role.Master);
        var (member, role) = OtherMember(call, own);
        // Asked before the count, so that naming a present sub-master gets this code even when all
        // the places are taken.
        if (role == Role.SubMaster)
            throw GuildCode.AlreadySubMaster.Refuse();
        // The count is taken before the appointment: with two sub-masters a third is let in, with
        // three the call is refused.
        if (call.World.Guilds.MembersOf(own.GuildId).Count(other => other.Role == Role.SubMaster) >= MostSubMasters)
            throw GuildCode.TooManySubMasters.Refuse();
        call.World.Guilds.Appoint(member, Role.SubMaster);
        return Answer.Empty;
    }

    private static object Dismiss(Call call)
    {
        var (member, role) = OtherMember(call, call.OwnGuild(Role.Master));
        if (role != Role.SubMaster)
            throw GuildCode.NoSubMaster.Refuse();
        call.World.Guilds.Appoint(member, Role.Member);
        return Answer.Empty;
    }

    private static object Expel(Call call)
    {
        var own = call.OwnGuild(Role.SubMaster);
        var (member, role) = OtherMember(call, own);
        // A sub-master may expel plain members only, while the master may expel sub-masters too.
        // The master is no plain member, so a sub-master can't expel them either.
        if (role != Role.Member && own.Role != Role.Master)
            throw GuildCode.MasterOnly.Refuse();
        call.World.Guilds.Remove(own.GuildId, member);
        return Answer.Empty;
    }

    /// <summary>
    /// An unknown id, the caller's own, a player without a guild and a member of another guild all
    /// get the same refusal. Excluding the caller keeps a master from demoting or expelling
    /// themselves.
    /// </summary>
    private static (Player Player, Role Role) OtherMember(Call call, Membership own) =>
        call.Players.FindByOpenId(call.Text("open_id")) is { } player && player.Id != call.Player.Id && call.World.Guilds.MembershipOf(player) is { } theirs && theirs.GuildId == own.GuildId
            ? (player, theirs.Role)
            : throw GuildCode.NoSuchMember.Refuse();

    private static object EnterChat(Call call)
    {
        var guildId = call.OwnGuild().GuildId;
        return new
        {
            url = call.SocketAddress,
            token = call.World.Channels.IssueToken(call.Player.Id),
            guild_id = guildId,
            logs = call.World.Guilds.Chat.Log(guildId, call.Player),
        };
    }

    private static object DeleteMessage(Call call)
    {
        var guildId = call.OwnGuild().GuildId;
        // Text that is no number and a message that Delete turns down are answered alike.
        return long.TryParse(call.Text("timestamp"), CultureInfo.InvariantCulture, out var timestamp) && call.World.Guilds.Chat.Delete(guildId, call.Player, timestamp)
            ? Answer.Empty
            : throw GuildCode.NoSuchMessage.Refuse();
    }

    /// <summary>
    /// The description has a default, so its key may be missing here, whereas NewDescription needs
    /// the key even if it holds null.
    /// </summary>
    private sealed record Founding(string Name, int AcceptCondition, string? Description = null);

    private sealed record NewName(string Name);

    private sealed record NewDescription(string? Description);

    private sealed record NewCondition(int AcceptCondition);
}
