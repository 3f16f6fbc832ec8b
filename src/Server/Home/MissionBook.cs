/*
 * Defines the missions and works out which of them a given day has. On picks one mission from each
 * daily row by the day's number, adds the lasting ones, and adds those of the week: two for the
 * festival's element and two that return weekly. It yields Assignments that hold just a mission's
 * id, which Find later turns back into the mission. Progress is measured by each mission's
 * function, which maps a Deed to the amount it adds; Each, Battles, Wins and FirstClears build
 * these functions. Nothing here changes after start-up, and no player's progress is kept here.
 */
using Server.Battle.Rules;
using Server.Battle;
using Server.Cards;
using Server.Economy;
using Server.State;
using static Server.Economy.Reward;

namespace Server.Home;

/// <summary>All missions, and which of them are set on a day.</summary>
internal static class MissionBook
{
    /// <summary>The game lists no mission without an end, so the total ones have one far away.</summary>
    private static readonly DateTime firstDay = new(2020, 1, 1), lastDay = new(9999, 1, 1);

    /// <summary>A day has one of each row. The rows differ in length, so that the days differ for long.</summary>
    private static readonly Mission[][] daily =
    [
        [
            new(101, new("バトルを2回する", "Fight 2 battles"), 2, Battles(_ => 1), Crystals(50)),
            new(102, new("バトルに1回勝つ", "Win a battle"), 1, Wins(), Crystals(50)),
            new(103, new("対戦に1回勝つ", "Win a versus battle"), 1, Wins(battle => battle.Match.IsVersus), Crystals(50)),
            new(104, new("対戦を1回する", "Fight a versus battle"), 1, Battles(battle => battle.Match.IsVersus ? 1 : 0), Crystals(50)),
        ],
        [
            new(111, new("ユニットを10体召喚する", "Summon 10 units"), 10, Battles(battle => battle.UnitsSummoned), Crystals(50)),
            new(112, new("シールドを6枚割る", "Break 6 shields"), 6, Battles(battle => battle.ShieldsBroken), Crystals(50)),
            new(113, new("魔法を2回使う", "Play 2 spells"), 2, Battles(battle => battle.SpellsPlayed), Crystals(50)),
            new(114, new("ユニットを2体復活させる", "Revive 2 units"), 2, Battles(battle => battle.UnitsRevived), Crystals(50)),
            new(115, new("合計15ターン戦う", "Fight for 15 turns"), 15, Battles(battle => battle.Turns), Crystals(50)),
        ],
        [
            new(121, new("宝箱を1個開ける", "Open a treasure box"), 1, Each(DeedKind.BoxOpened), Crystals(50)),
            new(122, new("パックを1個開ける", "Open a pack"), 1, Each(DeedKind.PackOpened), Crystals(50)),
            new(123, new("バトルを観戦するか、リプレイを見る", "Watch a battle or a replay"), 1, Each(DeedKind.BattleWatched), Crystals(50)),
        ],
    ];

    /// <summary>
    /// Those within a Series are listed one after another, though a deed moves them all: the first
    /// win counts for 201, 202 and 203 alike. So a later goal includes what was done for the
    /// earlier ones.
    /// </summary>
    private static readonly Mission[] total =
    [
        .. Series(
            new(201, new("はじめてバトルに勝つ", "Win your first battle"), 1, Wins(), Crystals(100)),
            new(202, new("バトルに10回勝つ", "Win 10 battles"), 10, Wins(), Tickets(Items.PackTicket)),
            new(203, new("バトルに50回勝つ", "Win 50 battles"), 50, Wins(), Box(Items.GoldenBox), Crystals(200))),
        .. Series(
            new(211, new("プラクティスを3つクリアする", "Clear 3 Practice lessons"), 3, FirstClears(BattleType.Practice), Crystals(50)),
            new(212, new("プラクティスを8つクリアする", "Clear 8 Practice lessons"), 8, FirstClears(BattleType.Practice), Tickets(Items.PackTicket))),
        .. Series(
            new(221, new("ストーリーのバトルを1戦クリアする", "Clear a story battle"), 1, FirstClears(BattleType.Story), Crystals(50)),
            new(222, new("ストーリーのバトルを10戦クリアする", "Clear 10 story battles"), 10, FirstClears(BattleType.Story), Box(Items.MoonlightBox), Crystals(100))),
        .. Series(
            new(231, new("パズルを3問解く", "Solve 3 puzzles"), 3, FirstClears(BattleType.Checkrunar), Crystals(100)),
            new(232, new("パズルを12問解く", "Solve 12 puzzles"), 12, FirstClears(BattleType.Checkrunar), Box(Items.GoldenBox))),
        .. Series(
            new(241, new("ランク対戦に1回勝つ", "Win a ranked battle"), 1, Wins(battle => battle.Match.Type == BattleType.VersusRate), Crystals(100)),
            new(242, new("3回昇級する", "Be promoted 3 times"), 3, Each(DeedKind.RankGained), Tickets(Items.PackTicket, 3))),
        .. Series(
            new(251, new("プレイヤーレベルを4上げる", "Gain 4 player levels"), 4, Each(DeedKind.LevelGained), Crystals(100)),
            new(252, new("プレイヤーレベルを25上げる", "Gain 25 player levels"), 25, Each(DeedKind.LevelGained), Crystals(300))),
        .. Series(
            new(261, new("パックを5個開ける", "Open 5 packs"), 5, Each(DeedKind.PackOpened), Medals(200)),
            new(262, new("パックを50個開ける", "Open 50 packs"), 50, Each(DeedKind.PackOpened), Medals(1000))),
        .. Series(
            new(271, new("はじめて宝箱を開ける", "Open your first treasure box"), 1, Each(DeedKind.BoxOpened), Keys(1)),
            new(272, new("宝箱を20個開ける", "Open 20 treasure boxes"), 20, Each(DeedKind.BoxOpened), Keys(5))),
        new(281, new("デッキを保存する", "Save a deck"), 1, Each(DeedKind.DeckSaved), Crystals(50)),
        new(282, new("カードをリサイクルする", "Recycle a card"), 1, Each(DeedKind.CardRecycled), Medals(100)),
        new(283, new("カードを作る", "Craft a card"), 1, Each(DeedKind.CardCrafted), Medals(100)),
        new(284, new("プロフィールを編集する", "Edit your profile"), 1, Each(DeedKind.ProfileEdited), Crystals(50)),
        new(285, new("だれかをフォローする", "Follow another player"), 1, Each(DeedKind.PlayerFollowed), Crystals(50)),
        new(286, new("カードのレビューを書く", "Review a card"), 1, Each(DeedKind.ReviewWritten), Crystals(50)),
        .. Series(
            new(291, new("ギルドに入る", "Join a guild"), 1, Each(DeedKind.GuildJoined), Crystals(50)),
            new(292, new("ギルドのチャットに書きこむ", "Write in your guild's chat"), 1, Each(DeedKind.ChatWritten), Crystals(50))),
        new(295, new("7日ログインする", "Log in on 7 days"), 7, Each(DeedKind.CameForTheDay), Box(Items.MoonlightBox)),
        new(296, new("ミッションを30回達成する", "Complete 30 missions"), 30, Each(DeedKind.MissionCleared), Tickets(Items.PackTicket, 3)),
    ];

    /// <summary>
    /// Set together with the festival's two missions, from Monday to Monday, whatever the element.
    /// </summary>
    private static readonly Mission[] everyWeek =
    [
        new(301, new("今週、3日ログインする", "Log in on 3 days this week"), 3, Each(DeedKind.CameForTheDay), Crystals(100)),
        new(302, new("今週、宝箱を5個開ける", "Open 5 treasure boxes this week"), 5, Each(DeedKind.BoxOpened), Crystals(100)),
    ];

    /// <summary>Stands for a mission that only another version knows, and that a player has completed there.</summary>
    private static readonly Mission retired = new(0, new("終了したミッション", "A mission that has ended"), 1, _ => 0);

    /// <summary>
    /// Has to stand below the arrays it reads, since static fields are initialized in the order of
    /// the text and would still be null. An id used twice throws here, and the class then cannot be
    /// used at all.
    /// </summary>
    private static readonly Dictionary<int, Mission> byId =
        daily.SelectMany(row => row).Concat(total).Concat(everyWeek).Concat(Festival.All.SelectMany(MissionsOf)).ToDictionary(mission => mission.Id);

    /// <summary>
    /// Includes the missions of all festivals, not just of the one that is on. The retired one is
    /// not among them.
    /// </summary>
    public static IEnumerable<Mission> All => byId.Values;

    /// <summary>
    /// Never null, so an Assignment with an unknown id still has a mission to show. That one brings
    /// no rewards and no deed moves it, which is why an Assignment can hold its own rewards.
    /// </summary>
    public static Mission Find(int id) => byId.GetValueOrDefault(id, retired);

    /// <param name="day">Its beginning.</param>
    public static List<Assignment> On(DateTime day)
    {
        // Days since the calendar's first, so the choice depends on the date alone and is the same
        // for all players and after a restart.
        var number = DateOnly.FromDateTime(day).DayNumber;
        // The same for seven days, so that an event mission keeps its start, and with it its
        // identity, through the week.
        var monday = Festival.MondayOf(day);

        // Divided, or the third row would always be lucky with the same mission.
        var luckyRow = (number + number / daily.Length) % daily.Length;
        // Day number 7 takes index 3 of the four (104), 2 of the five (113) and 1 of the three
        // (122). Its lucky row is (7 + 2) % 3 = 0, so 104 brings 100 crystals instead of 50. The
        // choice of missions repeats after 60 days, the least common multiple of 4, 5 and 3. The
        // lasting missions get the same two dates each day and so do not begin anew.
        return
        [
            .. daily.Select((row, index) => new Assignment(row[number % row.Length].Id, MissionKind.Daily, day, day.AddDays(1), index == luckyRow)),
            .. total.Select(mission => new Assignment(mission.Id, MissionKind.Total, firstDay, lastDay)),
            .. MissionsOf(Festival.On(day)).Concat(everyWeek).Select(mission => new Assignment(mission.Id, MissionKind.Event, monday, monday.AddDays(7))),
        ];
    }

    /// <summary>
    /// Called for each festival to fill byId and again for the one that is on; both calls have to
    /// give the same ids, or Find would miss.
    /// </summary>
    private static Mission[] MissionsOf(Festival festival)
    {
        // Each element has ten ids to itself: one with the value 2 gets 330 as its base and the
        // missions 331 and 332. That leaves 301 and 302 to the weekly ones.
        var (id, (japanese, english)) = (310 + 10 * (int)festival.Element, festival.Element.Name);
        // Shared by both missions, so the two wins that complete the first are also the first two
        // of the seven.
        var wins = Wins(battle => battle.MainElement == festival.Element);
        return
        [
            new(id + 1, new($"{japanese}のデッキで2回勝つ", $"Win 2 battles with a {english} deck"), 2, wins, Box(Items.IndigoBox)),
            new(id + 2, new($"{japanese}のデッキで7回勝つ", $"Win 7 battles with a {english} deck"), 7, wins, Tickets(Items.PackTicket)),
        ];
    }

    /// <summary>
    /// Links each mission to the one before it by id: 202 gets After = 201 and 203 gets 202, while
    /// 201 has none and is listed at once. The order of the arguments is thus the order in which
    /// players see them.
    /// </summary>
    private static IEnumerable<Mission> Series(params Mission[] missions) =>
        missions.Select((mission, index) => index == 0 ? mission : mission with { After = missions[index - 1].Id });

    /// <summary>
    /// Adds the deed's own count rather than 1, so a single deed can move a mission by several
    /// steps.
    /// </summary>
    private static Func<Deed, int> Each(DeedKind kind) => deed => deed.Kind == kind ? deed.Count : 0;

    /// <summary>A puzzle is no battle, and neither is what the player has given up.</summary>
    private static Func<Deed, int> Battles(Func<BattleFought, int> count) => deed =>
        deed is BattleFought battle and not { Match.Type: BattleType.Checkrunar } and not { Result: BattleResult.Lose, Reason: EndReason.GivenUp } ? count(battle) : 0;

    /// <summary>
    /// Without a condition the comparison is null != false, which is true, so any win counts. It
    /// builds on Battles, so a solved puzzle is not a win here.
    /// </summary>
    private static Func<Deed, int> Wins(Func<BattleFought, bool>? counts = null) =>
        Battles(battle => battle.Result == BattleResult.Win && counts?.Invoke(battle) != false ? 1 : 0);

    /// <summary>
    /// Does not build on Battles, because the puzzle missions 231 and 232 need the very type that
    /// Battles leaves out. Clearing the same stage again adds nothing.
    /// </summary>
    private static Func<Deed, int> FirstClears(BattleType type) => deed => deed is BattleFought { IsFirstClear: true } battle && battle.Match.Type == type ? 1 : 0;
}
