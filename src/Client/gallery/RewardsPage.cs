/*
 * Clones the cell template once for each entry of a fixed table, under a common parent, and fills
 * the clone from that entry. The order of the table is the order in which the cells are made.
 */
using Engine;
using Game.Items;

namespace Brannock.Gallery;

/// <summary>Shows every kind of reward in its cell, and those that can be seen in detail once more.</summary>
public sealed class RewardsPage : GalleryPage
{
    /// <summary>
    /// MasterId is null for the entries that are told by type and number alone: crystals,
    /// experience and medals. The first four entries ask for the detailed form; cards and treasure
    /// boxes come again without it.
    /// </summary>
    private static readonly (RewardType Type, int? MasterId, int Num, bool IsDetail)[] rewards =
    [
        (RewardType.Card, 100001010, 1, true),
        (RewardType.Shield, 200001010, 1, true),
        (RewardType.Plate, 10000301, 1, true),
        (RewardType.TreasureBox, 1009102, 1, true),
        (RewardType.Card, 100042010, 3, false),
        (RewardType.FreeCrystal, null, 300, false),
        (RewardType.Exp, null, 1200, false),
        (RewardType.Medal, null, 5, false),
        (RewardType.TreasureBox, 1009101, 1, false),
        (RewardType.Key, 1, 2, false),
        (RewardType.PackTicket, 100, 1, false),
        (RewardType.Playmat, 1, 1, false),
    ];

    [Fill]
    private RewardItem cell;

    [Fill]
    private SceneObject cells;

    protected override void OnStarted()
    {
        foreach (var (type, masterId, num, isDetail) in rewards)
        {
            var made = GameUtility.MakeClone(cell, cells.Transform)!;
            made.SetItemData(new ItemData { Type = type, MasterId = masterId, Num = num }, isDetail);
            // True for the medal alone, so one cell of the twelve gets the stamp.
            made.SetClearStamp(type == RewardType.Medal);
        }
    }
}
