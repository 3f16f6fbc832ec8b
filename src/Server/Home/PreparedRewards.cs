/*
 * Builds the home screen's state of a prepared player: visits, rating, missions, presents, keys
 * and boxes. Some of it is written straight into the documents, the rest goes through the services
 * that play uses. GiveVeteransPast works out mission totals from VeteransDeeds, which reads the
 * player's level, Profile and Standing, so those must be filled in beforehand.
 */
using Server.Api;
using Server.Battle;
using Server.Battle.Rules;
using Server.Community;
using Server.Economy;
using Server.State;

namespace Server.Home;

/// <summary>The home screen's share of the <see cref="PreparedPlayers"/>.</summary>
internal static class PreparedRewards
{
    /// <summary>
    /// Used for the visits and for the CameForTheDay deed alike, so that both tell of the same
    /// number of days.
    /// </summary>
    private const int VeteranDays = 40;

    public static void SeeTodaysNews(World world, Player player)
    {
        var visits = world.Documents.Load<Visits>(player.Id);
        visits.Count = 1;
        visits.Season = Season.On(world.Time.GetServerTime()).Number;
        HomeIndex.TurnDay(world, player);
    }

    /// <summary>Missions that were rewarded and one that waits, presents old and new, keys, and boxes in every state.</summary>
    public static void GiveVeteransPast(World world, Player player)
    {
        world.Documents.Load<Visits>(player.Id).Days = VeteranDays;
        // StatusAfter looks at this before it looks at the days; without it, 40 days and no
        // prompts would give Show.
        world.Documents.Load<Rating>(player.Id).IsGiven = true;

        var log = world.Missions.Of(player);
        var past = VeteransDeeds(world, player);
        // Writing the tallies directly keeps reached goals out of Completed, so these missions
        // look rewarded already. The cap matches the one in Count: a sum of 35 against a goal of
        // 10 is stored as 10.
        foreach (var assignment in MissionBook.On(log.Day).Where(assignment => assignment.Kind == MissionKind.Total))
            log.Tallies[assignment.MissionId] = new(assignment.Start, Math.Min(past.Sum(assignment.Mission.Measure), assignment.Mission.Goal));
        // Has to follow the loop, which would overwrite its progress, since the past holds no
        // DeckSaved. Count adds what this deed completes to Completed, where it waits for Reward.
        world.Missions.Count(player, new Deed(DeedKind.DeckSaved));

        var presents = world.Presents.Of(player);
        // Copied before Waiting is cleared, and without a grant: only the record of having
        // received them is made.
        presents.History.AddRange(presents.Waiting.Select(present => present with { ReceivedAt = present.CreatedAt }));
        presents.Waiting.Clear();
        world.Presents.Send(player, new("いつも遊んでくれてありがとう。", "Thank you for playing."), Reward.Crystals(150), Reward.Medals(300), Reward.Tickets(Items.PackTicket), Reward.Keys(1));

        var now = world.Time.GetServerTime();
        var slots = world.Documents.Load<BoxSlots>(player.Id).Slots;
        // Set directly, so no box is taken from the player's items as Put would do.
        slots[1] = new(Items.MoonlightBox, now.AddHours(-4));
        slots[2] = new(Items.GoldenBox, now.AddHours(-3));
        world.Ledger.Grant(player, [Reward.Keys(5), .. BoxKind.All.Select(kind => Reward.Box(kind.Id, 2))]);
    }

    /// <summary>What their profile and rank say that they have done.</summary>
    private static List<Deed> VeteransDeeds(World world, Player player)
    {
        // One instance is repeated for all wins. The deeds are only measured, never told to
        // world.Deeds, so they earn no boxes.
        var win = new BattleFought(new Match(0, BattleType.VersusRate, [Seat.Of(0, player)]), BattleResult.Win, EndReason.LeaderBroken);
        var episode = win with { Match = win.Match with { Type = BattleType.Story }, IsFirstClear = true };
        return
        [
            .. Enumerable.Repeat(win, world.Documents.Load<Profile>(player.Id).CountOf(Feat.RankedWins)),
            .. Enumerable.Repeat(episode, world.Documents.Load<Profile>(player.Id).CountOf(Feat.Episodes)),
            new(DeedKind.RankGained, world.Documents.Load<Standing>(player.Id).Rank),
            new(DeedKind.LevelGained, player.Level - 1),
            new(DeedKind.CameForTheDay, VeteranDays),
            new(DeedKind.BoxOpened, 12),
            new(DeedKind.PackOpened, 35),
            new(DeedKind.ProfileEdited),
            new(DeedKind.PlayerFollowed),
            new(DeedKind.GuildJoined),
        ];
    }
}
