using Content.Building;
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
        Bundle("tex_treasureicon", sources, () => Chests.Icons),
        Bundle("tex_treasureeffect", sources, () => Chests.Parts),
        Step("login", [.. sources, "Pictures/Places"], LoginPictures.Write),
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
        ["009"] = ("items/medal", Element.Fire),
        ["090"] = ("items/gem", Element.Light),
        ["100"] = ("items/treasure", Element.Fire),
        ["101"] = ("key", Element.Water),
        ["102"] = ("items/ticket", Element.Fire),
    };
}
