/*
 * Answers what the game asks at its start and while the home screen is up: a full snapshot of the
 * player, a smaller one with the guild alone, news from others, and notes on notices and store
 * reviews. Prepare gathers the player's documents into one answer and counts the load in Visits.
 * MarkRead and NoteReview store what HomeIndex.Tell later turns into the unread marks and the
 * review status. FindGuild serves each answer that names the guild, and sets the guild residents
 * to work before it looks.
 */
using Server.Cards;
using Server.Home;
using Server.State;

namespace Server.Api;

/// <summary>All that a game loads of its player at the start, and later the home screen.</summary>
internal static class HomeApi
{
    /// <summary>
    /// Review.Flag is compared with these two; another number leaves the rating as it was.
    /// </summary>
    private const int PromptShown = 1;
    private const int ReviewWritten = 2;

    public static void AddTo(ApiRoutes api)
    {
        // A non-null Only, even an empty one, picks the guild answer, which does not count as a
        // visit.
        api.Add<Preparing>("home/prepare", (call, request) => request.Only is null ? Prepare(call) : PrepareGuild(call));
        api.Add("home/index", HomeIndex.Tell);
        api.Add("home/news", TellNews);
        api.Add<Reading>("info/read", MarkRead);
        api.Add<Review>("platform/store/review", NoteReview);
    }

    private static object Prepare(Call call)
    {
        var player = call.Player;
        // HomeIndex.Tell announces a season only when this count is above 1, so it has to rise
        // once for each full load and not for the guild question.
        call.Load<Visits>().Count++;
        call.World.Community.Welcome(player);
        var standing = call.Load<Standing>();
        var decks = call.Load<DeckList>();
        var collection = call.Load<Collection>();
        return new
        {
            user_attributes = new
            {
                name = player.Name,
                plate_id = player.PlateId,
                level = player.Level,
                exp = player.Exp,
                next_levelup_exp = player.ExpForLevel,
                free_crystal = player.FreeCrystal,
                toll_crystal = player.TollCrystal,
                medal = player.Medal,
                current_bp = standing.BattlePoint,
                current_rp = standing.RatingPoint,
                battle_watching_allow = player.BattleWatchingAllow,
                ranking = new
                {
                    rank = new { grade = standing.Grade, level = standing.GradeLevel },
                    win = new { current = standing.Wins, requirement = standing.WinsToRise },
                    loss = new { current = standing.Losses, requirement = standing.LossesToFall },
                },
            },
            position = standing.Position,
            max_deck_num = decks.Slots,
            game_deck_limit = DeckList.MostSlots,
            decks = decks.Decks.Select(DeckApi.Describe),
            user_cards = DeckApi.DescribeCards(collection),
            user_shields = DeckApi.DescribeShields(collection),
            master_recycle_base = RecycleApi.DescribeGains(call.Tables),
            master_craft_base = RecycleApi.DescribeCosts(call.Tables),
            guild = new { guild_id = $"{FindGuild(call)}" },
        };
    }

    private static object PrepareGuild(Call call)
    {
        // Without a guild the id is null: guild_id becomes empty text, and the chat is asked about
        // guild 0.
        var id = FindGuild(call);
        return new { guild = new { guild_id = $"{id}" }, _latest_guild_chat_timestamp = call.World.Guilds.Chat.LatestTimestamp(id ?? 0) };
    }

    /// <summary>What others have done that the player has not seen yet.</summary>
    private static object TellNews(Call call)
    {
        // Errands come first, here and in FindGuild, so that whatever they change is already in
        // place when HasNewsFor is asked below.
        call.World.Community.Neighbours.RunErrands();
        var guildId = FindGuild(call);
        return new
        {
            profile = call.World.Community.Profiles.HasNewsFor(call.Player),
            friend = call.World.Community.Follows.HasNewsFor(call.Player),
            guild = call.World.Guilds.HasNewsFor(call.Player),
            _latest_guild_chat_timestamp = call.World.Guilds.Chat.LatestTimestamp(guildId ?? 0),
        };
    }

    private static int? FindGuild(Call call)
    {
        // Looking up the guild has this side effect, so the membership is read only after the
        // residents have acted.
        call.World.Guilds.Residents.RunErrands();
        return call.World.Guilds.MembershipOf(call.Player)?.GuildId;
    }

    private static object MarkRead(Call call, Reading request)
    {
        // Id and kind must both match a notice that runs at the server's present time. Otherwise
        // the call is refused and nothing is stored, which keeps unknown ids out of ReadNotices.
        if (!Notice.On(call.World.Time.GetServerTime()).Any(notice => notice.Id == request.InfoId && notice.Kind == request.Type))
            throw new Refusal("そのお知らせは終了しました。", "This notice is out of date.");
        call.Load<Visits>().ReadNotices.Add(request.InfoId);
        return Answer.Empty;
    }

    private static object NoteReview(Call call, Review request)
    {
        var rating = call.Load<Rating>();
        // Flag 1 adds one prompt and flag 2 sets IsGiven. The |= keeps IsGiven true once it is
        // set, whatever flags follow.
        rating.Prompts += request.Flag == PromptShown ? 1 : 0;
        rating.IsGiven |= request.Flag == ReviewWritten;
        return Answer.Empty;
    }

    /// <param name="Only">The game asks for nothing but its guild in this way.</param>
    private sealed record Preparing(Dictionary<string, string>? Only = null);

    private sealed record Reading(NoticeKind Type, int InfoId);

    private sealed record Review(int Flag);
}
