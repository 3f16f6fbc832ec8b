/*
 * Serves a player's profile page and the changes that players make to their own name, comment,
 * plate and battle watching. Show takes its player from the route, so it answers for one's own
 * page and for another's, and some fields depend on which it is. The changes act on the calling
 * player. Those to name, comment and plate also report ProfileEdited through call.Did, and a new
 * name costs crystals.
 */
using Server.Community;
using Server.Economy;
using Server.State;

namespace Server.Api;

/// <summary>What players tell of themselves, and what others see of them.</summary>
internal static class ProfileApi
{
    private const int NamePrice = 150;
    private const int LongestComment = 40;

    public static void AddTo(ApiRoutes api)
    {
        api.Add("profile/{open_id}", Show);
        api.Add<NewName>("profile/update_name", Rename);
        api.Add<NewComment>("profile/update_comment", ChangeComment);
        api.Add<NewPlate>("profile/update_plate", ChangePlate);
        api.Add<Watching>("profile/update_battle_watching_allow", AllowWatching);
    }

    private static object Show(Call call)
    {
        var (community, player) = (call.World.Community, call.PlayerAt("open_id"));
        // Errands run before the standing and the profile are read, so the answer is built from
        // the state they leave behind.
        community.Neighbours.RunErrands();
        var standing = community.Rankings.UpdateStanding(player);
        var profile = community.Profiles.Of(player);
        var isSelf = player.Id == call.Player.Id;
        var record = Society.DescribeRecord(profile, standing);
        record["best_rating_point"] = $"{profile.BestRating}";
        // The news mark is cleared by the owner's own visit; a look from another player leaves it
        // standing.
        if (isSelf)
            profile.HasNews = false;
        // On another's page plates is an empty list and new_title is false; on one's own page
        // follow_status is null. Title ids for which Titles.Find gives null are dropped by OfType.
        return new
        {
            profile = new
            {
                plate_id = player.PlateId,
                level = player.Level,
                name = player.Name,
                current_battle_results = new
                {
                    grade = standing.Grade,
                    grade_level = standing.GradeLevel,
                    rating_point = standing.Rating,
                    ranking = standing.RatingPosition,
                    battle_point = standing.BattlePoint,
                    bp_ranking = standing.Position,
                },
                total_battle_results = record,
                profile_comment = call.Player.Choose(profile.Comment),
                titles = profile.TitleIds.Select(Titles.Find).OfType<TitleRow>().Select(title => new { title_id = title.Id, title = call.Player.Choose(title.Words) }),
                display_title = call.Player.Choose(profile.Title),
                plates = (isSelf ? community.Profiles.PlatesOf(player) : []).Select(id => new { plate_id = id }),
                self = isSelf,
                guild_name = call.World.Guilds.MembershipOf(player)?.GuildName,
                new_title = isSelf && profile.HasNewTitle,
                follow_status = isSelf ? null : (int?)community.Follows.StatusOf(call.Player, player),
            },
        };
    }

    private static object Rename(Call call, NewName request)
    {
        call.Player.Name = Player.CheckName(request.Name);
        call.Pay(Price.Crystals(NamePrice));
        call.Did(DeedKind.ProfileEdited);
        // Read after the payment, so these are the balances that are left.
        return new { crystal = new { toll_amount = call.Player.TollCrystal, free_amount = call.Player.FreeCrystal } };
    }

    private static object ChangeComment(Call call, NewComment request)
    {
        // An empty comment is accepted, which lets players clear what they wrote before.
        var text = TypedText.Line(request.Comment, LongestComment, mayBeEmpty: true);
        // A typed comment has no translation, so the same text fills both languages of the phrase.
        call.Load<Profile>().Comment = new Phrase(text, text);
        call.Did(DeedKind.ProfileEdited);
        return Answer.Empty;
    }

    private static object ChangePlate(Call call, NewPlate request)
    {
        // The plate must be in the same list that Show gives an owner as plates.
        if (!call.World.Community.Profiles.PlatesOf(call.Player).Contains(request.PlateId))
            throw new Refusal("そのプレートは持っていません。", "You do not own this plate.");
        call.Player.PlateId = request.PlateId;
        call.Did(DeedKind.ProfileEdited);
        return Answer.Empty;
    }

    private static object AllowWatching(Call call, Watching request)
    {
        call.Player.BattleWatchingAllow = request.BattleWatchingAllow;
        return Answer.Empty;
    }

    private sealed record NewName(string Name);

    private sealed record NewComment(string Comment);

    private sealed record NewPlate(int PlateId);

    private sealed record Watching(bool BattleWatchingAllow);
}
