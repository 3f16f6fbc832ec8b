using Content.Building;
using SkiaSharp;
using static Content.Pictures.Items.ItemPictures;
using static Content.Pictures.PictureSteps;

namespace Content.Pictures.Rewards;

/// <summary>The pictures of rewards and treasure boxes.</summary>
internal sealed class RewardSteps : IStepSet
{
    private static readonly string[] sources = ["Pictures/Rewards"];

    public IEnumerable<Step> Steps =>
    [
        Bundle("tex_itemicons", sources, () => Rewards.Select(reward => Thing(reward.Key, reward.Value.Figure, reward.Value.Element))),
        Bundle("tex_treasureicon", sources, () => Boxes.Select(box => Thing(box.Key, "items/treasure", box.Value))),
        Bundle("tex_treasureeffect", sources, () => Boxes.SelectMany(box => new[]
        {
            Thing(box.Key + "_Chest1", "items/treasure", box.Value, ChestField),
            Thing(box.Key + "_Lid1", "items/lid", box.Value, ChestField),
            Thing(box.Key + "_Openafterchest1", "items/open_chest", box.Value, ChestField),
        })),
    ];

    /// <summary>Rewards by their kind.</summary>
    private static IReadOnlyDictionary<string, (string Figure, Element Element)> Rewards { get; } = new Dictionary<string, (string Figure, Element Element)>
    {
        ["001"] = ("items/card_back", Element.Dark),
        ["002"] = ("heater", Element.Water),
        ["003"] = ("items/scroll", Element.Fire),
        ["004"] = ("buckler+sun", Element.Light),
        ["005"] = ("items/gem", Element.Water),
        ["006"] = ("sun", Element.Light),
        ["008"] = ("items/mat", Element.Dark),
        ["009"] = ("items/coin", Element.Light),
        ["090"] = ("items/gem", Element.Fire),
        ["100"] = ("items/treasure", Element.Light),
        ["101"] = ("key", Element.Water),
        ["102"] = ("items/ticket", Element.Fire),
    };

    /// <summary>Treasure boxes from wood to crystal, by the number of their art.</summary>
    private static IReadOnlyDictionary<string, Element> Boxes { get; } = new Dictionary<string, Element>
    {
        ["1009101"] = Element.Fire,
        ["1009102"] = Element.Water,
        ["1009103"] = Element.Dark,
        ["1009104"] = Element.Light,
    };

    /// <summary>The part of the card's field that a chest takes up with its lid open, so that its parts fit onto each other.</summary>
    private static SKRect ChestField { get; } = new(70, 140, 430, 530);
}
