/*
 * Lists whom a player follows and who follows them, finds players by name or id, and adds or
 * removes follows. The lists and searches gather player ids, cut them to the page asked for, and
 * hand them with a total to Describe, which turns each id into a summary. Errands of the
 * neighbours run before the follow lists are read, and residents move in before a search, so what
 * these steps change can show in the answer.
 */
using Server.Community;
using Server.State;

namespace Server.Api;

/// <summary>Players find and follow each other.</summary>
internal static class FollowApi
{
    /// <summary>
    /// Open ids are compared at this length, so shorter input is padded to it.
    /// </summary>
    private const int IdLength = 10;

    public static void AddTo(ApiRoutes api)
    {
        api.Add<Page>("follow/mutual/index", (call, page) => ListFollowed(call, page, areMutual: true));
        api.Add<Page>("follow/not_mutual/index", (call, page) => ListFollowed(call, page, areMutual: false));
        api.Add<Page>("follow/follower/index", ListFollowers);
        api.Add<Search>("follow/name/search", SearchName);
        api.Add<Search>("follow/id/search", SearchId);
        api.Add("follow/{open_id}/follow", Follow);
        api.Add("follow/{open_id}/unfollow", Unfollow);
    }

    /// <summary>The game shows the total of those who don't follow back against the limit, so it counts all that the player follows.</summary>
    private static object ListFollowed(Call call, Page page, bool areMutual)
    {
        var community = call.World.Community;
        community.Neighbours.RunErrands();
        var ids = community.Follows.Followed(call.Player, areMutual);
        // A player who follows 12, of whom 5 follow back, gets a total of 5 for the mutual list,
        // but 12 for the other one, although that holds just 7.
        return Describe(call, areMutual ? ids.Count : community.Follows.CountFollowed(call.Player), page.Of(ids));
    }

    private static object ListFollowers(Call call, Page page)
    {
        var community = call.World.Community;
        community.Neighbours.RunErrands();
        // Opening the list of followers counts as having seen the new ones, so the mark for news
        // is cleared.
        call.Load<Profile>().FirstNewFollow = null;
        return Describe(call, community.Follows.CountFollowers(call.Player), community.Follows.Followers(call.Player, page));
    }

    private static object SearchName(Call call, Search search)
    {
        call.World.Residents.MoveIn();
        // Blank input finds nobody instead of matching every name. The search stops at
        // Page.Longest, so the total can't exceed that either.
        var ids = search.Value.Trim() is { Length: > 0 } beginning ? call.Players.SearchName(beginning, Page.Longest) : [];
        return Describe(call, ids.Count, search.Of(ids));
    }

    /// <summary>An id may be typed in the groups that a profile shows, and without its leading zeros.</summary>
    private static object SearchId(Call call, Search search)
    {
        call.World.Residents.MoveIn();
        // "1234567" becomes "0001234567" before the lookup. The result is a list of one or none,
        // so that it can be paged and described like the others.
        int[] ids = call.Players.FindByOpenId(TypedText.Key(search.Value).PadLeft(IdLength, '0')) is { } found ? [found.Id] : [];
        return Describe(call, ids.Length, search.Of(ids));
    }

    private static object Follow(Call call)
    {
        var followed = call.PlayerAt("open_id");
        // The deed and the neighbours' reaction depend on Add returning true; otherwise the call
        // still answers success but counts for nothing.
        if (call.World.Community.Follows.Add(call.Player, followed))
        {
            call.Did(DeedKind.PlayerFollowed);
            call.World.Community.Neighbours.OnFollowed(call.Player, followed);
        }

        return new { success = true };
    }

    private static object Unfollow(Call call)
    {
        call.World.Community.Follows.Remove(call.Player, call.PlayerAt("open_id"));
        return new { success = true };
    }

    /// <summary>
    /// Each id must belong to an existing player, as the result of Find is used without a check.
    /// </summary>
    private static object Describe(Call call, int total, IEnumerable<int> ids) =>
        new { total_num = total, users = ids.Select(id => call.World.Community.Summarize(call.Players.Find(id)!)) };

    private sealed record Search(string Value, int Offset, int Limit) : Page(Offset, Limit);
}
