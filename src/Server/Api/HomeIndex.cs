using Server.Resources;
using Server.State;

namespace Server.Api;

/// <summary>What the home screen shows: the player, the news in their language, and what opens by itself.</summary>
internal static class HomeIndex
{
    public const int Season = 1;

    private const int FreeCrystal = 5;

    private const int ShopBanner = 1;
    private const int PageBanner = 3;

    private const int News = 1;
    private const int Information = 3;

    public static object Tell(Call call)
    {
        var player = call.Player;
        var visits = call.Load<Visits>();
        var announcesSeason = visits.Count > 1 && visits.Season < Season;
        var answer = new
        {
            user_profile = new
            {
                name = player.Name,
                plate_id = player.PlateId,
                level = player.Level,
                exp = player.Exp,
                next_levelup_exp = player.ExpForLevel,
                exp_gauge = (float)player.Exp / player.ExpForLevel,
            },
            invite_success = TakeInvitationNews(call),
            login_bonus = visits.HasBonusNews ? new[] { DescribeBonus(call, visits.BonusDay) } : null,
            login_movie = announcesSeason ? new[] { new { info_login_movie_id = Season, release_date = "2026-01-01", movie_file = "season1" } } : null,
            login_pop_up = announcesSeason ? new[] { new { detail_url = PageAddress(call, "vorsel_gp/index.html") } } : null,
            home_banner = DescribeBanners(call),
            home_ticker = new { font_size = 22f, font_color = "#ffffff", font_type = "", messages = Messages(player) },
            active_serial_code = false,
            store_review_status = 0,
            current_season_title = player.Choose("シーズン1 はじまりの野", "Season 1: The First Field"),
            Badge = new { infomation = true },
            Balloon = new
            {
                single = player.Choose("まずはここから！", "Begin here!"),
                versus = "",
                footer_home = "",
                footer_shop = "",
                footer_deck = "",
                footer_social = "",
                footer_search = "",
            },
            practice_cleared = false,
            story_cleared = false,
            checkrune_cleared = false,
            voltage = 0,
            information = DescribeNotices(call),
        };
        if (visits.HasBonusNews || announcesSeason)
        {
            visits.HasBonusNews = false;
            visits.Season = announcesSeason ? Season : visits.Season;
        }

        return answer;
    }

    private static bool TakeInvitationNews(Call call)
    {
        var invitations = call.Load<Invitations>();
        if (!invitations.HasNews)
            return false;
        invitations.HasNews = false;
        return true;
    }

    private static object DescribeBonus(Call call, int today) => new
    {
        login_bonus_id = 1,
        type = 1,
        name = call.Player.Choose("ログインボーナス", "Daily gifts"),
        start_at = "2026-01-01 00:00:00",
        end_at = "2099-12-31 23:59:59",
        is_loop = true,
        is_consecutive = false,
        total_days = Visits.Bonuses.Count(),
        effect_url = BannerAddress(call, "world"),
        effect_frame_url = "",
        receive_day = today,
        rewards = Visits.Bonuses.Select(bonus => new { day = bonus.Day, type = FreeCrystal, num = bonus.Crystals, name = "", resource_id = "" }),
    };

    private static object DescribeBanners(Call call) => new[]
    {
        Banner(1, PageBanner, "steps", "beginner/pre_beginner.html"),
        Banner(2, PageBanner, "season", "vorsel_gp/index.html"),
        Banner(3, ShopBanner, "packs", ""),
        Banner(4, PageBanner, "world", "world/index.html"),
    }.Select(banner => new { type = banner.Type, id = banner.Id, banner_url = BannerAddress(call, banner.Picture), url = banner.Page.Length > 0 ? PageAddress(call, banner.Page) : "" });

    private static (int Id, int Type, string Picture, string Page) Banner(int id, int type, string picture, string page) => (id, type, picture, page);

    private static string[] Messages(Player player) => player.Language == "ja"
        ? ["九折へようこそ。", "シーズン1がはじまりました。ブロンズからダイヤモンドをめざしましょう。", "1時間に一度は、ひとやすみ。"]
        : ["Welcome to Ninefold.", "Season 1 has begun: rise from bronze to diamond.", "Take a rest once an hour."];

    private static object DescribeNotices(Call call)
    {
        var player = call.Player;
        return new[]
        {
            (Id: 1, Type: News, Title: player.Choose("九折へようこそ", "Welcome to Ninefold"), Page: "beginner/pre_beginner.html"),
            (Id: 2, Type: News, Title: player.Choose("シーズン1 開幕", "Season 1 begins"), Page: "vorsel_gp/index.html"),
            (Id: 3, Type: Information, Title: player.Choose("九つの野の物語", "The story of the nine fields"), Page: "world/index.html"),
        }.Select(notice => new
        {
            title = notice.Title,
            type = notice.Type,
            information_id = notice.Id,
            webview_url = PageAddress(call, notice.Page),
            banner_url = "",
            show_datetime = $"{player.RegisteredAt:yyyy-MM-dd HH:mm:ss} +00:00",
            unread = true,
            sort_id = notice.Id,
        });
    }

    private static string BannerAddress(Call call, string name) => $"{ResourceHost.PictureAddress(call.Address)}/banner/home/{name}.webp";

    private static string PageAddress(Call call, string page) => $"{call.Address}/web/{call.Player.Language}/2/{page}";
}
