/*
 * Builds the answer for the home screen and, on the first call of a day, turns the day for the
 * player. Tell compares weeks, lets TurnDay move the stored day, pays the login bonuses and only
 * then describes the balances, so these steps depend on their order. The state lies in Visits,
 * which holds the last day, the count of returns and the last season announced. News that is told
 * once is cleared by the Take methods while the answer is built.
 */
using System.Globalization;
using Server.Battle;
using Server.Home;
using Server.Resources;
using Server.State;

namespace Server.Api;

/// <summary>What the home screen shows: the player, the news in their language, and what opens by itself.</summary>
internal static class HomeIndex
{
    /// <summary>
    /// These go out as the type of a banner. In the list below, only banners of the page type carry
    /// a page.
    /// </summary>
    private const int ShopBanner = 1;
    private const int MissionBanner = 2;
    private const int PageBanner = 3;

    public static object Tell(Call call)
    {
        var player = call.Player;
        var visits = call.Load<Visits>();
        var now = call.World.Time.GetServerTime();
        // Has to be worked out before TurnDay, which overwrites LastDay with today and would make
        // both weeks equal.
        var isNewWeek = Festival.WeekOf(now) > Festival.WeekOf(visits.LastDay);
        var hasReturned = TurnDay(call.World, player);
        // Days is read after TurnDay has raised it, so the bonuses count today's return as well.
        var bonuses = hasReturned ? GiveBonuses(call, visits.Days) : null;
        call.World.Community.Welcome(player);
        var season = Season.On(now);
        // True once for each season, because the number is stored right after. At a count of 1
        // nothing is stored either, so a new player hears of the running season at the first home
        // screen after their second load.
        var announcesSeason = visits.Count > 1 && visits.Season != season.Number;
        if (announcesSeason)
            visits.Season = season.Number;

        // Members are filled from top to bottom, after the bonuses have been granted. Holdings
        // gets no rewards here, so it tells balances and leaves cards and shields null. The cast
        // makes exp_gauge a fraction: 50 of 200 gives 0.25.
        return new
        {
            user_profile = new
            {
                name = player.Name,
                plate_id = player.PlateId,
                level = player.Level,
                exp = player.Exp,
                next_levelup_exp = player.ExpForLevel,
                exp_gauge = (float)player.Exp / player.ExpForLevel,
                current_bp = call.Load<Standing>().BattlePoint,
            },
            holdings = Holdings.After(call, []),
            restored_save = TakeNewsOfCopy(call, visits),
            invite_success = TakeInvitationNews(call),
            login_bonus = bonuses,
            daily_mission = hasReturned ? MissionApi.DescribeDaily(call) : null,
            login_movie = announcesSeason ? new[] { new { info_login_movie_id = season.Number, release_date = season.Begin, movie_file = "season" } } : null,
            login_burn = hasReturned && isNewWeek ? new[] { new { image_url = LetteredAddress(call, $"login/{Festival.On(now).Picture}") } } : null,
            login_pop_up = announcesSeason ? new[] { new { detail_url = PageAddress(call, "vorsel_gp/index.html") } } : null,
            home_banner = DescribeBanners(call, Festival.On(now)),
            home_ticker = new { font_size = 22f, font_color = "#ffffff", font_type = "", messages = Messages(player, season) },
            active_serial_code = SerialCodes.All.Keys.Except(call.Load<SerialCodes>().Used).Any(),
            store_review_status = (int)call.Load<Rating>().StatusAfter(visits),
            current_season_title = player.Choose(season.Title),
            Badge = Signs.Badges(call),
            _latest_guild_chat_timestamp = call.World.Guilds.Chat.LatestTimestamp(call.World.Guilds.MembershipOf(player)?.GuildId ?? 0),
            Balloon = Signs.Balloons(call),
            practice_cleared = Signs.HasCleared(call, BattleType.Practice),
            story_cleared = Signs.HasCleared(call, BattleType.Story),
            checkrune_cleared = Signs.HasCleared(call, BattleType.Checkrunar),
            voltage = call.World.Arena.Activity,
            treasure_in_progress = ItemApi.DescribeSlots(call),
            information = Notice.On(now).Select(notice => DescribeNotice(call, notice)),
        };
    }

    /// <summary>Counts today for the player. True once on each day but their very first, which has its gifts in the present box.</summary>
    public static bool TurnDay(World world, Player player)
    {
        var visits = world.Documents.Load<Visits>(player.Id);
        var today = world.Time.GetServerTime().Date;
        // A second call on the same day stops here, and so does one made after the clock has gone
        // back to an earlier day. Neither sends presents or tells the deed.
        if (today <= visits.LastDay)
            return false;

        // Both values need the old LastDay, so they are taken before it is replaced. Coming on the
        // 5th after the 1st gives 3 missed days, coming on the 2nd gives 0. On a first day
        // missedDays has no meaning and is not used.
        var (isFirstDay, missedDays) = (visits.LastDay == default, (today - visits.LastDay).Days - 1);
        visits.LastDay = today;
        if (isFirstDay)
        {
            world.Presents.Welcome(player);
        }
        else
        {
            // Days counts returns and leaves out the first day, so it stays one behind the number
            // of days played.
            visits.Days++;
            world.Presents.TurnDay(player, missedDays);
        }

        // The first day counts for this deed too, although the method then returns false and Tell
        // gives no login bonus.
        world.Deeds.Tell(player, new Deed(DeedKind.CameForTheDay));
        return !isFirstDay;
    }

    /// <summary>After a damage, once: what the game goes on with.</summary>
    private static string? TakeNewsOfCopy(Call call, Visits visits)
    {
        // A null date means that there is nothing to tell. Otherwise the date is cleared before
        // the text is made, so the next home screen stays silent. The default date marks a save
        // that went on without a copy, which gets a text with no time in it.
        if (visits.RestoredFrom is not { } date)
            return null;
        visits.RestoredFrom = null;
        if (date == default)
            return call.Player.Choose("セーブデータの一部がこわれていたので、\nのこった分でつづけます。", "Part of your save was damaged, so the game\ngoes on with what was left.");
        var local = TimeZoneInfo.ConvertTime(date.WithOffset(), call.World.Time.LocalTimeZone);
        // The invariant culture keeps the slashes and colons of the format as written; another
        // culture may put its own separators there.
        return call.Player.Choose(
            string.Create(CultureInfo.InvariantCulture, $"セーブデータがこわれていたので、\n{local:yyyy/M/d HH:mm}のコピーからつづけます。"),
            string.Create(CultureInfo.InvariantCulture, $"Your save was damaged, so the game\ngoes on with a copy from {local:yyyy/M/d HH:mm}."));
    }

    private static bool TakeInvitationNews(Call call)
    {
        // InvitationApi.Accept sets this flag on the host. Several guests between two home screens
        // still make a single piece of news.
        var invitations = call.Load<Invitations>();
        if (!invitations.HasNews)
            return false;
        invitations.HasNews = false;
        return true;
    }

    /// <summary>A bonus is granted by the very answer that tells of it.</summary>
    private static List<object> GiveBonuses(Call call, int returns)
    {
        var given = new List<object>();
        foreach (var bonus in LoginBonus.All)
        {
            // A bonus without a day for this number of returns is skipped, and is neither paid nor
            // described.
            if (bonus.DayAfter(returns) is not { } day)
                continue;
            // Days are counted from 1 and the array from 0, so day 3 pays Rewards[2]. DayAfter
            // must stay between 1 and the length of Rewards.
            call.Grant(bonus.Rewards[day - 1]);
            given.Add(DescribeBonus(call, bonus, day));
        }

        return given;
    }

    /// <summary>
    /// The period is the same fixed one for each bonus. The rewards are numbered from 1, so that
    /// receive_day points at the one just paid.
    /// </summary>
    private static object DescribeBonus(Call call, LoginBonus bonus, int today) => new
    {
        login_bonus_id = bonus.Id,
        type = 1,
        name = call.Player.Choose(bonus.Name),
        start_at = "2026-01-01 00:00:00",
        end_at = "2099-12-31 23:59:59",
        is_loop = bonus.IsLoop,
        is_consecutive = false,
        total_days = bonus.Rewards.Length,
        effect_url = PictureAddress(call, $"login/{bonus.Picture}"),
        effect_frame_url = PictureAddress(call, "login/frame"),
        receive_day = today,
        rewards = bonus.Rewards.Select((reward, index) => call.Describe(reward, ("day", index + 1))),
    };

    private static object DescribeBanners(Call call, Festival festival)
    {
        (int Type, string Picture, string? Page)[] banners =
        [
            (PageBanner, "steps", "beginner/pre_beginner.html"),
            (MissionBanner, festival.Picture, null),
            (PageBanner, "season", "vorsel_gp/index.html"),
            (ShopBanner, "packs", null),
            (PageBanner, "world", "world/index.html"),
        ];
        // The id is the place in the list above, from 1, so moving or inserting a banner changes
        // the ids of those after it.
        return banners.Select((banner, index) => new
        {
            type = banner.Type,
            id = index + 1,
            banner_url = BannerAddress(call, banner.Picture),
            url = banner.Page is null ? "" : PageAddress(call, banner.Page),
        });
    }

    /// <summary>
    /// Any language other than "ja" gets the English lines.
    /// </summary>
    private static string[] Messages(Player player, Season season) => player.Language == "ja"
        ? ["九折へようこそ。", $"{season.Name.Japanese}が開催中です。ブロンズからダイヤモンドをめざしましょう。", "1時間に一度は、ひとやすみ。"]
        : ["Welcome to Ninefold.", $"{season.Name.English} is on: rise from Bronze to Diamond.", "Remember to take a break every hour."];

    /// <summary>
    /// A notice without a date of its own shows the day the player registered. Whether it is unread
    /// goes by its id alone, so two notices must not share an id.
    /// </summary>
    private static object DescribeNotice(Call call, Notice notice) => new
    {
        title = call.Player.Choose(notice.Title),
        type = (int)notice.Kind,
        information_id = notice.Id,
        webview_url = PageAddress(call, notice.Page),
        banner_url = notice.Banner is null ? "" : BannerAddress(call, notice.Banner),
        show_datetime = (notice.Date ?? call.Player.RegisteredAt).WithOffset(),
        unread = !call.Load<Visits>().ReadNotices.Contains(notice.Id),
        sort_id = notice.Id,
    };

    private static string PictureAddress(Call call, string name) => $"{ResourceHost.PictureAddress(call.Address)}/{name}.webp";

    /// <summary>Of a picture with words, which there is in each language.</summary>
    private static string LetteredAddress(Call call, string name) => PictureAddress(call, $"{name}_{call.Player.Language}");

    /// <summary>
    /// For a Japanese player "packs" ends in banner/home/packs_ja.webp, so a new banner needs a
    /// picture for each language.
    /// </summary>
    private static string BannerAddress(Call call, string name) => LetteredAddress(call, $"banner/home/{name}");

    private static string PageAddress(Call call, string page) => $"{call.Address}/web/{call.Player.Language}/2/{page}";
}
