/*
 * Lists the titles and lets the player wear up to three parts. Index shows what is worn and owned,
 * and Wear checks ownership and then the combination before it replaces the three ids in Profile,
 * where 0 stands for an empty place.
 */
using Server.Community;
using Server.State;

namespace Server.Api;

/// <summary>The player puts their title together from what they have earned.</summary>
internal static class TitleApi
{
    public static void AddTo(ApiRoutes api)
    {
        api.Add("profile/get_titles", Index);
        api.Add<Choice>("profile/update_title", Wear);
        api.Add<Choice>("profile/update_titles", Wear);
    }

    private static object Index(Call call)
    {
        var profile = call.Load<Profile>();
        // Opening the list is what takes away the mark for a new title.
        profile.HasNewTitle = false;
        // Places are numbered before empty ones are dropped, so ids 5, 0, 9 give positions 1 and
        // 3.
        return new
        {
            @using = profile.TitleIds.Select((id, i) => new { title_id = id, position = i + 1 }).Where(part => part.title_id > 0),
            titles = Titles.All.Select(title => new
            {
                title_id = title.Id,
                title = call.Player.Choose(title.Part),
                title_type = (int)title.Kind,
                is_get = call.World.Community.Profiles.Owns(call.Player, title),
                how_to = call.Player.Choose(title.HowTo),
            }),
        };
    }

    private static object Wear(Call call, Choice choice)
    {
        var parts = new[] { choice.UpperId, choice.CenterId, choice.LowerId }.Select(id => id > 0 ? Owned(call, id) : null).ToArray();
        // A set stands alone in the upper place. Otherwise words go outside and a link in the
        // centre, and any of them may be missing, even all three.
        if (parts.Select(part => part?.Kind).ToArray() is not ([TitleKind.Set, null, null] or [TitleKind.Word or null, TitleKind.Link or null, TitleKind.Word or null]))
            throw new Refusal("その組みあわせは使えません。", "These parts do not go together.");
        call.Load<Profile>().TitleIds = [.. parts.Select(part => part?.Id ?? 0)];
        call.Did(DeedKind.ProfileEdited);
        return Answer.Empty;
    }

    private static TitleRow Owned(Call call, int id) => Titles.Find(id) is { } title && call.World.Community.Profiles.Owns(call.Player, title)
        ? title
        : throw new Refusal("その称号は持っていません。", "You have not earned this title.");

    /// <summary>0 or less leaves a place empty.</summary>
    private sealed record Choice(int UpperId, int CenterId, int LowerId);
}
