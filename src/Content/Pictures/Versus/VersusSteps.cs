using Content.Building;
using static Content.Pictures.PictureSteps;
using static Content.Pictures.Places.PlaceSteps;

namespace Content.Pictures.Versus;

/// <summary>The ways of the versus menus.</summary>
internal sealed class VersusSteps : IStepSet
{
    private const int Wide = 1248;
    private const int WayHeight = 400;

    private static readonly string[] sources = ["Pictures/Versus", "Pictures/Places"];

    public IEnumerable<Step> Steps =>
    [
        Bundle("tex_versus", sources, () =>
        [
            Way("versus/ranked", Wide, WayHeight, 81, Element.Fire, "lion", "ronin"),
            Way("versus/free", Wide, WayHeight, 82, Element.Water, "wolf", "archer"),
            Way("versus/private", Wide, WayHeight, 83, Element.Dark, "lantern", "gate"),
            Way("versus/create", Wide, WayHeight, 84, Element.Light, "tower"),
            Way("versus/join", Wide, WayHeight, 85, Element.Water, "key"),
        ]),
    ];
}
