using Server.Cards;
using Server.Economy;

namespace Server.Community;

/// <summary>One kind of ranking: what it counts for how long, and what its places earn.</summary>
/// <param name="Id">The contract's number.</param>
/// <param name="Badge">The contract's key of the badge that tells of its result.</param>
/// <param name="Points">What a battle brings; with 0 it does not count here.</param>
internal sealed record Ranking(int Id, Phrase Name, Period Period, string? Badge, Prize[] Prizes, Func<Bout, int> Points, Tally Tally = Tally.Sum)
{
    /// <summary>The list of the month's players, cut down to the caller's guild.</summary>
    public const int InGuildId = 19;

    private const int HighestRookieLevel = 20;

    private static readonly Phrase[] grades = [new("ブロンズ", "Bronze"), new("シルバー", "Silver"), new("ゴールド", "Gold"), new("プラチナ", "Platinum"), new("ダイヤモンド", "Diamond")];

    public static Ranking Season { get; } = new(
        1, new("シーズン", "Season"), Period.Season, "ranking_season", Scale(6000, Reward.Title(Titles.SeasonChampion)), bout => bout.Standing.Rating ?? 0, Tally.Latest);

    public static Ranking Monthly { get; } = new(
        2, new("マンスリー", "Monthly"), Period.Month, "ranking_individual", Scale(2000, Reward.Title(Titles.MonthChampion)), bout => bout.BattlePoints);

    /// <summary>Its entrants are guilds. Whoever has fought for one gets the prize of its place.</summary>
    public static Ranking Guilds { get; } = new(3, new("ギルド総合", "Guilds"), Period.Month, null, Scale(600), bout => bout.GuildId is null ? 0 : bout.BattlePoints);

    public static Ranking Rookies { get; } = new(
        9, new("ルーキー", "Rookie"), Period.Week, "ranking_rookie", Scale(600, Reward.Title(Titles.RisingStar)), bout => bout.Player.Level <= HighestRookieLevel ? bout.BattlePoints : 0);

    public static IReadOnlyList<Ranking> All { get; } =
    [
        Season,
        Monthly,
        Guilds,
        Weekly(4, grade: 5, "ranking_diamond"),
        Weekly(5, grade: 4, "ranking_platinum"),
        Weekly(6, grade: 3, "ranking_gold"),
        Weekly(7, grade: 2, "ranking_silver"),
        new(8, new("デイリー", "Daily"), Period.Day, "ranking_daily", Scale(400)[..4], bout => bout.BattlePoints),
        Rookies,
        Maniac(10, new("勝利数", "Wins"), "win_cnt", bout => bout.IsWin ? 1 : 0),
        Maniac(11, new("光の使い手", "Masters of Light"), "light", WinsWith(Element.Light)),
        Maniac(12, new("闇の使い手", "Masters of Dark"), "dark", WinsWith(Element.Dark)),
        Maniac(13, new("炎の使い手", "Masters of Fire"), "fire", WinsWith(Element.Fire)),
        Maniac(14, new("水の使い手", "Masters of Water"), "water", WinsWith(Element.Water)),
        Maniac(15, new("シールド破壊数", "Shields broken"), "break_cnt", bout => bout.ShieldsBroken),
        Maniac(16, new("かさなりの数", "Clashes"), "confick_cnt", bout => bout.Conflicts),
        Maniac(17, new("連勝", "Winning streak"), "win_streak", bout => bout.Standing.Streak) with { Tally = Tally.Best },
        Maniac(18, new("魔法の数", "Spells played"), "spell_cnt", bout => bout.SpellsPlayed),
    ];

    public static Ranking? Find(int id) => All.FirstOrDefault(ranking => ranking.Id == id);

    public static Phrase GradeName(int grade) => grades[grade - 1];

    /// <summary>The id of the player, or of their guild.</summary>
    public int EntrantOf(Bout bout) => Id == Guilds.Id ? bout.GuildId!.Value : bout.Player.Id;

    public int Combine(int earlier, int later) => Tally switch
    {
        Tally.Sum => earlier + later,
        Tally.Best => Math.Max(earlier, later),
        Tally.Latest => later,
    };

    private static Ranking Weekly(int id, int grade, string badge) =>
        new(id, GradeName(grade), Period.Week, badge, Scale(200 * grade), bout => bout.Standing.Grade == grade ? bout.BattlePoints : 0);

    private static Ranking Maniac(int id, Phrase name, string badge, Func<Bout, int> points) =>
        new(id, name, Period.Month, $"ranking_maniac_{badge}", Scale(400, Reward.Title(Titles.Specialist))[..4], points);

    private static Func<Bout, int> WinsWith(Element element) => bout => bout.IsWin && bout.Element == element ? 1 : 0;

    /// <summary>Crystals that fall with the place; the last band gets medals.</summary>
    private static Prize[] Scale(int crystals, params Reward[] honours) =>
    [
        new(1, 1, [Reward.Crystals(crystals), .. honours]),
        new(2, 2, Reward.Crystals(crystals * 7 / 10)),
        new(3, 3, Reward.Crystals(crystals / 2)),
        new(4, 10, Reward.Crystals(crystals * 3 / 10)),
        new(11, 30, Reward.Crystals(crystals / 10)),
        new(31, 100, Reward.Medals(crystals / 4)),
    ];
}
