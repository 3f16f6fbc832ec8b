/*
 * Answers for the story board and remembers what the player has seen of it. An episode's status is
 * worked out from the player's Clears on each call and is not stored. What is stored, in
 * SeenEpisodes, is the set of episode ids already shown and whether the film was seen. HasNews
 * compares the open episodes with that set, and ListChapters adds to the set whenever it lists a
 * type.
 */
using Server.Battle;
using Server.Story;

namespace Server.Api;

/// <summary>The story's board. How far a player has come follows from the battles that they have won.</summary>
internal static class StoryApi
{
    /// <summary>
    /// The numbers go to the game as an episode's status.
    /// </summary>
    private enum Status
    {
        Locked = 0,
        Open = 1,
        Cleared = 2,
    }

    public static void AddTo(ApiRoutes api)
    {
        api.Add("story/{type}", ListChapters);
        api.Add("story/first_movie_played", PutFilmAway);
    }

    /// <summary>Whether an episode has opened that the player has not been shown.</summary>
    public static bool HasNews(Call call, StoryType type) => OpenEpisodes(call, type).Except(call.Load<SeenEpisodes>().Ids).Any();

    private static object ListChapters(Call call)
    {
        // Any number can be cast to the enum, so the check that follows is what turns away an
        // unknown type: it has no chapters.
        var type = (StoryType)call.Number("type");
        if (ChaptersOf(type) is not [_, ..] chapters)
            throw new Refusal("そのストーリーはありません。", "There is no such story.");
        // This comes before the badges are worked out, so the type being opened shows none in this
        // answer, while the other type keeps its badge until it is opened.
        call.Load<SeenEpisodes>().Ids.UnionWith(OpenEpisodes(call, type));
        return new
        {
            story_types = new[] { Describe(call, StoryType.Main, new("本編", "Main story")), Describe(call, StoryType.Extra, new("番外編", "Extra stories")) },
            series = chapters.Select((chapter, row) => new { series_id = row + 1, series_name = call.Player.Choose(chapter.Name) }),
            chapters = chapters.Select((chapter, row) => new
            {
                chapter_id = chapter.Id,
                chapter_name = call.Player.Choose(chapter.Name),

                // Each row begins a column further on, so that the board reads as one way.
                episodes = chapter.Episodes.Select((episode, place) => Describe(call, chapter, episode, row, row + place)),
            }),
        };
    }

    /// <summary>The game does not report this, so that the film opens every reading of its episode.</summary>
    private static object PutFilmAway(Call call)
    {
        // One flag covers all films: once it is set, movie_play is 0 for every episode.
        call.Load<SeenEpisodes>().HasSeenFilm = true;
        return Answer.Empty;
    }

    private static object Describe(Call call, StoryType type, Phrase name) => new { type_id = (int)type, type_name = call.Player.Choose(name), badge = HasNews(call, type) };

    /// <summary>
    /// Row and column count from 0. The second episode of the third chapter has row 2 and column 2
    /// + 1 = 3, and its series_id is 3.
    /// </summary>
    private static object Describe(Call call, Chapter chapter, Episode episode, int row, int column)
    {
        // An episode shares its id with the scenario of its battle, so each episode needs a
        // scenario of that number.
        var battle = call.World.Rooms.Scenarios.Find(episode.Id)!;
        return new
        {
            episode_id = episode.Id,
            episode_name = call.Player.Choose(battle.Name),
            series_id = row + 1,
            series_name = $"{call.Player.Choose(chapter.Name)} ·",
            description = call.Player.Choose(battle.Description),
            winning_condition = call.Player.Choose(battle.WinningCondition),
            icon_offset = column,
            flag_position = new[] { episode.X, episode.Y },
            adv = episode.DescribeEntries(),
            rewards = call.World.Ledger.Describe(call.Player, battle.Rewards),
            status = (int)StatusOf(call, episode),
            movie_play = episode.HasFilm && !call.Load<SeenEpisodes>().HasSeenFilm ? 1 : 0,
        };
    }

    private static List<Chapter> ChaptersOf(StoryType type) => [.. Chapter.All.Where(chapter => chapter.Type == type)];

    /// <summary>
    /// Cleared episodes are not among these, so an episode won before it was ever listed raises no
    /// badge.
    /// </summary>
    private static IEnumerable<int> OpenEpisodes(Call call, StoryType type) =>
        ChaptersOf(type).SelectMany(chapter => chapter.Episodes).Where(episode => StatusOf(call, episode) == Status.Open).Select(episode => episode.Id);

    private static Status StatusOf(Call call, Episode episode)
    {
        var clears = call.Load<Clears>();
        // A win is looked at first, so a won episode stays cleared whatever its opening condition
        // says.
        if (clears.Scenarios.Contains(episode.Id))
            return Status.Cleared;
        return call.World.Rooms.Scenarios.Find(episode.Id)!.IsOpenTo(clears) ? Status.Open : Status.Locked;
    }
}
