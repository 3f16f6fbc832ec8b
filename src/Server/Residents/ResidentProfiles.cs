/*
 * Gives residents their public face: a comment, titles, follows and messages on boards. Write
 * introduces all of them and then lets them visit each other, with times spread over the past.
 * Introduce also serves Population.Restore, for residents whose documents were lost. Both draw
 * from the Random they are given, so the order of the draws decides what a given seed produces.
 */
using Server.Community;
using Server.State;

namespace Server.Residents;

/// <summary>What residents say of themselves, whom they follow and what they have written on each other's boards.</summary>
internal static class ResidentProfiles
{
    /// <summary>
    /// Draws for each resident, not a promise: picking oneself or the same friend twice leaves
    /// fewer.
    /// </summary>
    private const int FriendsEach = 2;
    /// <summary>
    /// 14 days, or 20160 minutes.
    /// </summary>
    private const int OldestMessageMinutes = 14 * 24 * 60;

    private static readonly Phrase[] comments =
    [
        new("いつでも挑戦を受けます。", "Challenge me any time."),
        new("守りをかためて、じっくり勝ちます。", "A good defence and some patience."),
        new("速さがすべて。", "Speed is everything."),
        new("好きなカードで勝ちたい。", "I play the cards that I like."),
        new("今日もデッキをいじっています。", "Tinkering with my deck again."),
        new("負けても、折り目がひとつふえるだけ。", "A loss is just one more crease."),
        new("めざせダイヤモンド！", "On my way to the top!"),
        new("最後のシールドからが本番。", "It all begins with the last shield."),
        new("SPはためてから使う派です。", "I save my SP for the big moment."),
        new("まんなかのマスが好きです。", "The middle tile is mine."),
        new("のんびり遊んでいます。", "Just here for a quiet game."),
        new("魔法は最後までとっておきます。", "I keep my spells till the end."),
    ];

    /// <summary>
    /// Also used by Neighbours when a resident follows a player back, so the texts must suit a real
    /// player's board.
    /// </summary>
    public static IReadOnlyList<Phrase> Greetings { get; } =
    [
        new("フォローしました。よろしく！", "Just followed you. Hello!"),
        new("こんど対戦しましょう！", "Let's have a battle some time!"),
        new("そのプレート、すてきですね。", "That is a fine plate you have."),
        new("ランキングで会いましょう。", "See you in the rankings."),
        new("今日もよいバトルになりますように。", "May your battles go well today."),
        new("おたがい、がんばりましょう。", "Good luck to both of us."),
    ];

    public static void Write(World world, IReadOnlyList<Player> residents, Random random)
    {
        var (community, now) = (world.Community, world.Time.GetServerTime());
        foreach (var resident in residents)
            Introduce(world, resident, random);

        // The query is lazy, but sorting reads it to the end first. All friends and ages are
        // therefore drawn before the first greeting is.
        var visits = residents.SelectMany(resident => Enumerable.Range(0, FriendsEach).Select(_ => (From: resident, To: random.Pick(residents), Age: random.Next(OldestMessageMinutes))));
        // The greatest age goes first, so that messages are posted in the order of their times.
        foreach (var (from, to, age) in visits.OrderByDescending(visit => visit.Age))
        {
            // A greeting goes only with a new follow; Add returns false for a repeated pair.
            if (from != to && community.Follows.Add(from, to))
                community.Boards.Post(from, to, random.Pick(Greetings), now.AddMinutes(-age));
        }
    }

    /// <summary>Gives a resident their comment, which says that the computer plays them, and their title.</summary>
    public static void Introduce(World world, Player resident, Random random)
    {
        var profiles = world.Community.Profiles;
        var profile = world.Documents.Load<Profile>(resident.Id);
        var comment = random.Pick(comments);
        profile.Comment = new($"【コンピューター】{comment.Japanese}", $"[Computer player] {comment.English}");
        // Titles must be awarded before the search below, which offers only what the resident
        // owns.
        profiles.AwardTitles(resident);
        var owned = Titles.All.Where(title => profiles.Owns(resident, title)).ToLookup(title => title.Kind, title => title.Id);
        var words = owned[TitleKind.Word].ToArray();
        random.Shuffle(words);
        // A title reads word, link, word. Shuffling makes the two words different entries, and the
        // resident must own at least two words for the indexes to hold.
        profile.TitleIds = [words[0], random.Pick([.. owned[TitleKind.Link]]), words[1]];
    }
}
