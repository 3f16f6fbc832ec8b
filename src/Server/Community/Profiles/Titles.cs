/*
 * Holds the table of titles and turns a player's chosen ids into the phrase that others see. Rows
 * come in three sorts: free from the start, earned when a Feat reaches a count, and prizes without
 * a Feat. Profiles.AwardTitles goes through the table, compares the counts in a profile with each
 * row and grants what is missing, while Profile.Title passes its ids to Compose. The explanation
 * of an earned title is built from the same feat and count that decide it.
 */
using static Server.Community.TitleKind;

namespace Server.Community;

/// <summary>The words that titles are made of, and what earns each.</summary>
internal static class Titles
{
    /// <summary>
    /// These four ids name the rows without a Feat. AwardTitles passes over such rows, and IsFree
    /// is false for them, so a player owns one only once the ledger has it.
    /// </summary>
    public const int SeasonChampion = 251;
    public const int MonthChampion = 252;
    public const int Specialist = 253;
    public const int RisingStar = 254;

    /// <summary>What a new player wears.</summary>
    public static IReadOnlyList<int> First { get; } = [4, 101, 2];

    /// <summary>
    /// Profiles store these ids and the ledger counts titles by them, so an id must keep its
    /// meaning and stay unique. Rows for the same feat add up instead of replacing each other: a
    /// player at level 20 qualifies for the words 7, 8 and 9 and the links 103, 104 and 107.
    /// English words must not be empty, because TitleRow.Part looks at their first letter.
    /// </summary>
    public static IReadOnlyList<TitleRow> All { get; } =
    [
        Free(1, Word, "紙", "Paper"),
        Free(2, Word, "旅人", "Traveller"),
        Free(3, Word, "見習い", "Apprentice"),
        Free(4, Word, "野原", "Meadow"),
        Free(5, Word, "折り鶴", "Crane"),
        Free(6, Word, "そよ風", "Breeze"),
        Earned(7, Word, "若葉", "Sprout", Feat.Level, 5),
        Earned(8, Word, "冒険者", "Adventurer", Feat.Level, 10),
        Earned(9, Word, "達人", "Adept", Feat.Level, 20),
        Earned(10, Word, "古強者", "Veteran", Feat.Level, 35),
        Earned(11, Word, "伝説", "Legend", Feat.Level, 50),
        Earned(12, Word, "朝", "Morning", Feat.Days, 3),
        Earned(13, Word, "常連", "Regular", Feat.Days, 14),
        Earned(14, Word, "季節", "Season", Feat.Days, 60),
        Earned(15, Word, "挑戦者", "Challenger", Feat.Battles, 5),
        Earned(16, Word, "戦士", "Warrior", Feat.Battles, 50),
        Earned(17, Word, "嵐", "Storm", Feat.Battles, 200),
        Earned(18, Word, "騎士", "Knight", Feat.Wins, 10),
        Earned(19, Word, "英雄", "Hero", Feat.Wins, 100),
        Earned(20, Word, "光", "Light", Feat.LightWins, 3),
        Earned(21, Word, "太陽", "Sun", Feat.LightWins, 30),
        Earned(22, Word, "影", "Shadow", Feat.DarkWins, 3),
        Earned(23, Word, "月夜", "Moon", Feat.DarkWins, 30),
        Earned(24, Word, "火花", "Spark", Feat.FireWins, 3),
        Earned(25, Word, "竜", "Dragon", Feat.FireWins, 30),
        Earned(26, Word, "しずく", "Raindrop", Feat.WaterWins, 3),
        Earned(27, Word, "大海", "Ocean", Feat.WaterWins, 30),
        Earned(28, Word, "決闘者", "Duellist", Feat.RankedWins, 5),
        Earned(29, Word, "王者", "Champion", Feat.RankedWins, 100),
        Earned(30, Word, "白銀", "Silver", Feat.Grade, 2),
        Earned(31, Word, "黄金", "Gold", Feat.Grade, 3),
        Earned(32, Word, "白金", "Platinum", Feat.Grade, 4),
        Earned(33, Word, "金剛", "Diamond", Feat.Grade, 5),
        Earned(34, Word, "鉄槌", "Hammer", Feat.ShieldsBroken, 50),
        Earned(35, Word, "魔法使い", "Wizard", Feat.SpellsPlayed, 50),
        Earned(36, Word, "不死鳥", "Phoenix", Feat.UnitsRevived, 30),
        Earned(37, Word, "優等生", "Scholar", Feat.Lessons, 8),
        Earned(38, Word, "知恵", "Wisdom", Feat.Puzzles, 4),
        Earned(39, Word, "語り部", "Storyteller", Feat.Episodes, 5),
        Earned(40, Word, "見物人", "Onlooker", Feat.BattlesWatched, 3),
        Earned(41, Word, "軍師", "Strategist", Feat.DecksSaved, 5),
        Earned(42, Word, "収集家", "Collector", Feat.PacksOpened, 30),
        Earned(43, Word, "職人", "Artisan", Feat.CardsCrafted, 3),
        Earned(44, Word, "宝", "Treasure", Feat.BoxesOpened, 10),
        Earned(45, Word, "働き者", "Busy Bee", Feat.Missions, 30),
        Earned(46, Word, "友", "Friend", Feat.Follows, 3),
        Earned(47, Word, "評論家", "Critic", Feat.Reviews, 3),
        Earned(48, Word, "仲間", "Comrade", Feat.Guilds, 1),

        Free(101, Link, "の", "'s"),
        Free(102, Link, "と", "and"),
        Earned(103, Link, "か", "or", Feat.Level, 3),
        Earned(104, Link, "のち", "then", Feat.Level, 8),
        Earned(105, Link, "ときどき", "sometimes", Feat.Days, 7),
        Earned(106, Link, "対", "versus", Feat.RankedWins, 1),
        Earned(107, Link, "にして", "yet", Feat.Level, 15),
        Earned(108, Link, "すなわち", "alias", Feat.Wins, 30),

        Free(201, Set, "はじめの一折り", "The First Fold"),
        Earned(202, Set, "九つの野を越えし者", "Across the Nine Fields", Feat.Episodes, 12),
        Earned(203, Set, "ほどけぬ結び目なし", "No Knot Too Tight", Feat.Puzzles, 12),
        Earned(204, Set, "千羽の願い", "A Thousand Cranes", Feat.Battles, 1000),
        Earned(205, Set, "七転び八起き", "Down Seven Times, Up Eight", Feat.RankedLosses, 7),
        new(SeasonChampion, Set, new("九折の頂", "Summit of Ninefold"), new("シーズンのランキングで1位になる。", "Finish a season in first place.")),
        new(MonthChampion, Set, new("今月の主役", "Star of the Month"), new("マンスリーのランキングで1位になる。", "Finish a month in first place.")),
        new(Specialist, Set, new("この道ひとすじ", "Master of One Art"), new("こだわりのランキングで1位になる。", "Finish first in a ranking of specialists.")),
        new(RisingStar, Set, new("期待の新星", "Rising Star"), new("ルーキーのランキングで1位になる。", "Finish a week as the best rookie.")),
    ];

    /// <summary>
    /// None for an unknown id, which includes the 0 that marks an empty place in a profile.
    /// </summary>
    public static TitleRow? Find(int id) => All.FirstOrDefault(title => title.Id == id);

    /// <summary>
    /// Joins the parts in the order given and checks neither their kinds nor whether anybody owns
    /// them.
    /// </summary>
    public static Phrase Compose(IEnumerable<int> ids)
    {
        // Ids without a row give null, and OfType drops those, so [0, 0, 0] ends as two empty
        // texts.
        var parts = ids.Select(id => Find(id)?.Part).OfType<Phrase>().ToList();
        // Each English part brings a blank in front unless it is a set or begins with an
        // apostrophe. Thus 4, 101, 2 give " Meadow", "'s" and " Traveller", and Trim takes off the
        // first blank: "Meadow's Traveller". The Japanese parts join without blanks.
        return new(string.Concat(parts.Select(part => part.Japanese)), string.Concat(parts.Select(part => part.English)).Trim());
    }

    /// <summary>
    /// Feat.Level is there only because IsFree wants a Feat together with a count of 0; without one
    /// the row would pass for a prize. The title is never granted, since Owns already says yes.
    /// </summary>
    private static TitleRow Free(int id, TitleKind kind, string japanese, string english) =>
        new(id, kind, new(japanese, english), new("はじめから持っています。", "Everybody has it from the start."), Feat.Level);

    /// <summary>
    /// The count must be above 0, or IsFree would give the title to everybody.
    /// </summary>
    private static TitleRow Earned(int id, TitleKind kind, string japanese, string english, Feat feat, int count) =>
        new(id, kind, new(japanese, english), HowTo(feat, count), feat, count);

    /// <summary>
    /// Runs while the table is being built, so a row whose feat has no phrase here makes the first
    /// use of Titles fail; RankedDraws is the one feat without. For Grade the count is a grade's
    /// number and is shown by name. Ranked wins have a singular because title 106 asks for just
    /// one; the guild phrase names no number, so it suits only a count of 1.
    /// </summary>
    private static Phrase HowTo(Feat feat, int count) => feat switch
    {
        Feat.Level => new($"プレイヤーレベル{count}になる。", $"Reach player level {count}."),
        Feat.Grade => new($"{Ranking.GradeName(count).Japanese}に上がる。", $"Rise to {Ranking.GradeName(count).English}."),
        Feat.Days => new($"{count}日ログインする。", $"Log in on {count} days."),
        Feat.Battles => new($"{count}回バトルする。", $"Fight {count} battles."),
        Feat.Wins => new($"{count}回勝つ。", $"Win {count} battles."),
        Feat.LightWins => new($"光のデッキで{count}回勝つ。", $"Win {count} battles with a Light deck."),
        Feat.DarkWins => new($"闇のデッキで{count}回勝つ。", $"Win {count} battles with a Dark deck."),
        Feat.FireWins => new($"炎のデッキで{count}回勝つ。", $"Win {count} battles with a Fire deck."),
        Feat.WaterWins => new($"水のデッキで{count}回勝つ。", $"Win {count} battles with a Water deck."),
        Feat.RankedWins => new($"ランク対戦で{count}回勝つ。", count == 1 ? "Win a ranked battle." : $"Win {count} ranked battles."),
        Feat.RankedLosses => new($"ランク対戦で{count}回負ける。", $"Lose {count} ranked battles."),
        Feat.ShieldsBroken => new($"シールドを{count}枚割る。", $"Break {count} shields."),
        Feat.SpellsPlayed => new($"魔法を{count}回使う。", $"Play {count} spells."),
        Feat.UnitsRevived => new($"ユニットを{count}回復活させる。", $"Revive {count} units."),
        Feat.Lessons => new($"プラクティスを{count}つクリアする。", $"Clear {count} Practice lessons."),
        Feat.Puzzles => new($"パズルを{count}問解く。", $"Solve {count} puzzles."),
        Feat.Episodes => new($"ストーリーのバトルを{count}戦クリアする。", $"Clear {count} story battles."),
        Feat.BattlesWatched => new($"{count}回観戦する。", $"Watch {count} battles."),
        Feat.DecksSaved => new($"デッキを{count}回保存する。", $"Save a deck {count} times."),
        Feat.PacksOpened => new($"パックを{count}個開ける。", $"Open {count} packs."),
        Feat.CardsCrafted => new($"カードを{count}枚作る。", $"Craft {count} cards."),
        Feat.BoxesOpened => new($"宝箱を{count}個開ける。", $"Open {count} treasure boxes."),
        Feat.Missions => new($"ミッションを{count}回達成する。", $"Complete {count} missions."),
        Feat.Follows => new($"{count}人をフォローする。", $"Follow {count} players."),
        Feat.Reviews => new($"レビューを{count}件書く。", $"Write {count} reviews."),
        Feat.Guilds => new("ギルドに入る。", "Join a guild."),
        _ => throw new ArgumentOutOfRangeException(nameof(feat), feat, "No title asks for it."),
    };
}
