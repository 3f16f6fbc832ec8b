namespace Server.Story;

/// <summary>A row of the story's board.</summary>
internal sealed record Chapter(int Id, StoryType Type, Phrase Name, IReadOnlyList<Episode> Episodes)
{
    public static IReadOnlyList<Chapter> All { get; } =
    [
        new(1, StoryType.Main, new("第一章 はじまりの九折", "I. The First Fold"),
            [new(1101, 440, -470, HasFilm: true), new(1102, 210, -400), new(1103, -40, -490), new(1104, -420, -460), new(1105, -450, -90)]),
        new(2, StoryType.Main, new("第二章 四つの風", "II. Four Winds"),
            [new(1201, 0, -90), new(1202, 460, -90), new(1203, 130, -290), new(1204, -170, -330), new(1205, -340, 130)]),
        new(3, StoryType.Main, new("第三章 紙の城", "III. The Paper Keep"),
            [new(1301, -400, 340), new(1302, -150, 320), new(1303, -50, 400), new(1304, 50, 330), new(1305, 130, 420)]),
        new(9001, StoryType.Extra, new("追伸", "P.S."), [new(1901, -40, -490), new(1902, 0, -90), new(1903, 440, -470)]),
    ];

    /// <summary>What a battle's profile says of its episode, so that the game can go on with it even after a restart. Null for any other battle.</summary>
    public static object? DescribeBattle(int? scenarioId) =>
        All.SelectMany(chapter => chapter.Episodes.Where(episode => episode.Id == scenarioId).Select(episode => new
        {
            episode_id = episode.Id,
            chapter_id = chapter.Id,
            type_id = (int)chapter.Type,
            advs = episode.DescribeEntries(),
        })).FirstOrDefault();
}
