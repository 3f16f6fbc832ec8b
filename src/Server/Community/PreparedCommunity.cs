/*
 * Gives a player a ready-made social life: follows to and from residents, greetings on their
 * board, a run of ranked battles and the titles these earn. Fill runs the steps in a fixed order,
 * since titles depend on the battles and the greetings on the follows. It ends by clearing the
 * marks of news that those steps have set.
 */
using Server.Battle;
using Server.Cards;
using Server.Residents;
using Server.State;

namespace Server.Community;

/// <summary>What a veteran has among the other players.</summary>
internal static class PreparedCommunity
{
    /// <summary>
    /// Takes the residents at places 13, 27, 41 and so on, counted from 0.
    /// </summary>
    private const int EveryNthResident = 14;
    private const int Mutual = 5;
    private const int OneSided = 3;

    /// <summary>How their ranked battles went, the oldest first.</summary>
    public static IReadOnlyList<bool> Wins { get; } = [true, true, false, true, true, true, false, true];

    public static void Fill(World world, Player player)
    {
        var profile = world.Documents.Load<Profile>(player.Id);
        MakeFriends(world, player);
        Climb(world, player, profile);
        // Must follow Climb, which adds six ranked wins and so passes the five that title 28 asks
        // for.
        world.Community.Profiles.AwardTitles(player);
        profile.Comment = new("よろしくおねがいします！", "Always glad of a good battle!");
        // Reads "Meadow's Adept"; the ids are set directly, without a check that the player owns
        // them.
        profile.TitleIds = [4, 101, 9];
        // The greetings were stored as new. The player reads as the board's owner, so no follow is
        // required.
        world.Community.Boards.MarkSeen(player, world.Community.Boards.Read(player, player).Select(message => message.Id));
        (profile.HasNews, profile.HasNewTitle, profile.FirstNewFollow) = (false, false, null);
    }

    /// <summary>Some follow each other, some the player alone follows, and the rest only follow the player.</summary>
    private static void MakeFriends(World world, Player player)
    {
        var (community, now) = (world.Community, world.Time.GetServerTime());
        // Index counts only the residents that were picked: 0 to 4 are mutual, 5 to 7 are followed
        // by the player alone, and from 8 on they only follow the player.
        foreach (var (i, friend) in world.Residents.All().Where((_, place) => place % EveryNthResident == EveryNthResident - 1).Index())
        {
            if (i < Mutual + OneSided)
                community.Follows.Add(player, friend);
            if (i is < Mutual or >= Mutual + OneSided)
                community.Follows.Add(friend, player);
            // Comes after the follows, because Post refuses an author who does not follow the
            // owner. The times run from 35 hours ago for the first greeting to 7 for the fifth, so
            // newer messages also get higher ids.
            if (i < Mutual)
                community.Boards.Post(friend, player, ResidentProfiles.Greetings[i], now.AddHours(-7 * (Mutual - i)));
        }
    }

    /// <summary>A day's ranked battles, booked as any others are.</summary>
    private static void Climb(World world, Player player, Profile profile)
    {
        var standing = world.Documents.Load<Standing>(player.Id);
        foreach (var isWin in Wins)
        {
            // The copy has to be taken before the ladder books the battle, as the points won or
            // lost are the difference between the two standings.
            var (before, result) = (standing.Copy(), isWin ? BattleResult.Win : BattleResult.Lose);
            Ladder.Book(standing, result, hasConceded: false, before);
            // Follows the ladder, since the best rank and rating are read from the new standing.
            // It counts ranked results only, so Feat.Wins and the wins by element stay as they
            // are.
            profile.Book(result, standing);
            world.Community.Rankings.Book(new Bout(player, standing, isWin, standing.BattlePoint - before.BattlePoint, Element.Light, isWin ? 5 : 2, 1, 2));
        }
    }
}
