using Content.Building;
using static Content.Pictures.Items.ItemPictures;
using static Content.Pictures.PictureSteps;
using static Content.Pictures.Places.PlaceSteps;

namespace Content.Pictures.Solo;

/// <summary>The ways of the solo menu, who stands for each level of the computer, and who fights the lessons.</summary>
internal sealed class SoloSteps : IStepSet
{
    private const int Wide = 1248;
    private const int WayHeight = 400;
    private const int LevelHeight = 336;

    private static readonly string[] sources = ["Pictures/Solo", "Pictures/Places"];

    /// <summary>Range, moving, the order, defence, spells, ranks, the same card twice, and the fallen.</summary>
    private static readonly string[] lessons = ["eye", "wings", "bolt", "heater", "tome", "crystal", "ram", "skull"];

    public IEnumerable<Step> Steps =>
    [
        Bundle("tex_solo", sources, () =>
        [
            Way("solo/free", Wide, WayHeight, 61, Element.Fire, "automaton"),
            Way("solo/story", Wide, WayHeight, 62, Element.Light, "fox", "knight"),
            Way("solo/practice", 63, Element.Water, "sword"),
            Way("solo/puzzle", 64, Element.Dark, "hourglass"),
            Way("solo/tutorial", 65, Element.Light, "owl"),
            Way("solo/world", 66, Element.Water, "lighthouse"),
            Way("solo/level_1", Wide, LevelHeight, 71, Element.Light, "hare"),
            Way("solo/level_2", Wide, LevelHeight, 72, Element.Water, "captain"),
            Way("solo/level_3", Wide, LevelHeight, 73, Element.Dark, "witch"),
            Way("solo/level_4", Wide, LevelHeight, 74, Element.Fire, "dragon"),
            .. lessons.Select((figure, i) => Thing($"solo/lesson_{i + 1}", figure, (Element)(i % 4))),
        ]),
    ];
}
