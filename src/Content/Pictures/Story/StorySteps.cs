using Content.Building;
using Content.Pictures.Places;
using static Content.Pictures.Items.ItemPictures;
using static Content.Pictures.NamedPicture;
using static Content.Pictures.PictureSteps;

namespace Content.Pictures.Story;

/// <summary>The pictures of the story's map and chapters, and of the puzzles.</summary>
internal sealed class StorySteps : IStepSet
{
    private const int StandInChapter = 1000;
    private const int ExtraChapter = 9001;

    private static readonly string[] sources = ["Pictures/Story", "Pictures/Places"];

    /// <summary>What stands in for a missing one, then a figure for each puzzle in their order.</summary>
    private static readonly string[] puzzles = ["potion", "hourglass", "key", "eye", "chalice", "lantern", "tome", "crystal", "sword", "rose", "vortex", "snowflake", "bolt"];

    public IEnumerable<Step> Steps =>
    [
        Bundle("tex_story", sources, () =>
        [
            Banner(StandInChapter, Element.Light, "fox", "phoenix", "dragon"),
            Banner(ExtraChapter, Element.Water, "knight", "raven", "owl"),
            Photo("story/map", WorldMap.Size, WorldMap.Size, WorldMap.Draw),
            Exact("story/paper", WorldMap.PaperWidth, WorldMap.PaperHeight, WorldMap.DrawPaper),
            Exact("story/roller", WorldMap.RollerWidth, WorldMap.PaperHeight, WorldMap.DrawRoller),
        ]),
        Bundle("tex_checkruneimages", sources, () => puzzles.Select((figure, i) => Thing($"{i}", figure, (Element)(i % 4)))),
    ];

    private static NamedPicture Banner(int chapter, Element element, params string[] figures) =>
        Photo($"{chapter}", Banners.Width, Banners.Height, canvas => Banners.Draw(canvas, chapter, element, figures));
}
