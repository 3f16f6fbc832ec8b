/*
 * Brings players and guilds together through two stores of offers, requests and invitations, that
 * work alike. Calls by a player start from RequireNoGuild, calls for a guild from Administered,
 * which demands at least a sub-master. An offer is removed when it is accepted, rejected or
 * cancelled, and that removal doubles as the check that it existed. Join and Decide then make the
 * player a member through the guild roll.
 */
using Server.Community;
using Server.Guilds;

namespace Server.Api;

/// <summary>The two ways into a guild: a player asks, or the guild invites.</summary>
internal static class GuildJoinApi
{
    private const int LongestList = 30;
    private const int MostRequests = 5;
    private const int MostInvitations = 20;

    public static void AddTo(ApiRoutes api)
    {
        // Guilds already asked are taken out after the recommendation was cut to its length, so
        // the list can come out shorter than 30.
        api.Add("guild/recommend_search", call => ListGuilds(call, roll => roll.Recommend(LongestList).Select(guild => guild.Id).Except(roll.Requests.GuildsOf(call.Player))));
        api.Add("guild_join/user_index", call => ListGuilds(call, roll => roll.Requests.GuildsOf(call.Player)));
        api.Add("guild_join/request/{guild_id}", Request);
        // Cancelling a request and rejecting an invitation are the same act on different stores,
        // so End serves both, with the code to give when nothing was there.
        api.Add("guild_join/cancel/{guild_id}", call => End(call, call.World.Guilds.Requests, GuildCode.NoOwnRequest));
        api.Add("guild_join/guild_index", ListRequests);
        api.Add("guild_join/accept/{open_id}", call => Decide(call, isAccepted: true));
        api.Add("guild_join/reject/{open_id}", call => Decide(call, isAccepted: false));

        api.Add("guild_invite/users", ListCandidates);
        api.Add("guild_invite/guild_index", call => ListPlayers(call, call.World.Guilds.Invitations.PlayersOf(Administered(call))));
        api.Add("guild_invite/invite/{open_id}", Invite);
        api.Add("guild_invite/cancel/{open_id}", TakeBack);
        api.Add("guild_invite/user_index", ListInvitations);
        api.Add("guild_invite/accept/{guild_id}", AcceptInvitation);
        api.Add("guild_invite/reject/{guild_id}", call => End(call, call.World.Guilds.Invitations, GuildCode.InvitationEnded));
    }

    private static int Administered(Call call) => call.OwnGuild(Role.SubMaster).GuildId;

    /// <summary>
    /// The ids come as a function so that they are read after RequireNoGuild, which runs errands
    /// that may change the roll.
    /// </summary>
    private static object ListGuilds(Call call, Func<GuildRoll, IEnumerable<int>> ids)
    {
        call.RequireNoGuild();
        return new { guilds = ids(call.World.Guilds).Select(id => call.DescribeGuild(call.World.Guilds.Find(id)!, withMembers: false)) };
    }

    private static object ListPlayers(Call call, IEnumerable<int> ids) => new { users = call.DescribePlayers(ids.Take(LongestList)) };

    private static object ListRequests(Call call)
    {
        // The rights are checked first, so a refused caller doesn't clear the mark for new offers
        // below.
        var guildId = Administered(call);
        call.Load<Profile>().FirstNewOffer = null;
        return ListPlayers(call, call.World.Guilds.Requests.PlayersOf(guildId));
    }

    private static object ListInvitations(Call call) => ListGuilds(call, roll =>
    {
        // Comes before the invitations are read, so that one made here is already in the list.
        roll.Residents.InviteOnce(call.Player);
        call.Load<Profile>().FirstNewOffer = null;
        return roll.Invitations.GuildsOf(call.Player).Take(LongestList);
    });

    private static object ListCandidates(Call call)
    {
        var invited = call.World.Guilds.Invitations.PlayersOf(Administered(call));
        // Those already invited may be among the unattached, so as many more are asked for: with 4
        // invited, 34 are fetched, at most 4 drop out, and 30 can still be shown.
        return ListPlayers(call, call.World.Guilds.Unattached(LongestList + invited.Count).Except(invited));
    }

    /// <summary>An answer without a payload says that the request waits.</summary>
    private static object? Request(Call call)
    {
        call.RequireNoGuild();
        var (roll, guild) = (call.World.Guilds, call.NamedGuild());
        // A condition of 0 lets anybody in at once. Otherwise a waiting invitation is used up and
        // opens the door as well; only without one does the player have to ask.
        if (guild.AcceptCondition == 0 || roll.Invitations.Remove(guild.Id, call.Player))
            return Join(call, guild);
        if (roll.IsFull(guild.Id))
            throw GuildCode.Full.Refuse();
        if (!roll.Requests.Add(guild.Id, call.Player))
            throw GuildCode.AlreadyRequested.Refuse();
        // The count includes the request just added, so the fifth passes and the sixth is refused.
        return roll.Requests.GuildsOf(call.Player).Count <= MostRequests ? null : throw GuildCode.TooManyRequests.Refuse();
    }

    private static object AcceptInvitation(Call call)
    {
        // Called for its effect, not its answer: it throws when there is no invitation, so Join is
        // reached only by those who were invited.
        End(call, call.World.Guilds.Invitations, GuildCode.InvitationEnded);
        return Join(call, call.NamedGuild());
    }

    private static object Join(Call call, Guild guild)
    {
        call.World.Guilds.Admit(guild.Id, call.Player);
        return new { guild_id = $"{guild.Id}" };
    }

    private static object End(Call call, GuildOffers offers, GuildCode whenMissing)
    {
        call.RequireNoGuild();
        return offers.Remove(call.NamedGuild().Id, call.Player) ? Answer.Empty : throw whenMissing.Refuse();
    }

    private static object Decide(Call call, bool isAccepted)
    {
        var (guildId, player) = (Administered(call), call.PlayerAt("open_id"));
        // The request is removed whichever way the decision goes, and its absence stops the call,
        // so nobody is accepted without having asked.
        if (!call.World.Guilds.Requests.Remove(guildId, player))
            throw GuildCode.NoSuchRequest.Refuse();
        if (isAccepted)
            call.World.Guilds.Accept(guildId, player);
        // The answer is the list of requests that remain, read after the removal.
        return ListRequests(call);
    }

    private static object Invite(Call call)
    {
        // The tuple is evaluated from left to right, so the caller's rights are checked before the
        // invited player is looked up.
        var (roll, guildId, player) = (call.World.Guilds, Administered(call), call.PlayerAt("open_id"));
        if (roll.MembershipOf(player) is not null)
            throw GuildCode.PlayerHasGuild.Refuse();
        if (roll.IsFull(guildId))
            throw GuildCode.Full.Refuse();
        if (!roll.Invitations.Add(guildId, player))
            throw GuildCode.AlreadyInvited.Refuse();
        // Counted after the addition, as with requests: the twentieth invitation passes, the next
        // one is refused.
        return roll.Invitations.PlayersOf(guildId).Count <= MostInvitations ? Answer.Empty : throw GuildCode.TooManyInvitations.Refuse();
    }

    private static object TakeBack(Call call) =>
        call.World.Guilds.Invitations.Remove(Administered(call), call.PlayerAt("open_id")) ? Answer.Empty : throw GuildCode.NoSuchInvitation.Refuse();
}
