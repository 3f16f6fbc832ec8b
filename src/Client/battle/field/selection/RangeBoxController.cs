using Engine;
using Game.Cards;
using Requests;

namespace Game.Battle;

/// <summary>Shows how far a unit reaches. Each row ahead of it that holds a living unit, its own side's too, takes one of its range.</summary>
public sealed class RangeBoxController : Component
{
    /// <summary>The rows in the order in which a range is spent.</summary>
    private static readonly (bool IsOwn, int[] Tiles)[] RANGE_MAP =
        [(true, [4, 5, 6]), (true, [1, 2, 3]), (false, [1, 2, 3]), (false, [4, 5, 6]), (false, [7, 8, 9])];

    private readonly List<(RangeBox Template, RangeBox Box)> boxes = [];

    // The disabled ones are for rows without a target of the skill.
    [Fill] private RangeBox RangePrefabSelf;
    [Fill] private RangeBox RangeDisabledPrefabSelf;
    [Fill] private RangeBox RangePrefabOpponent;
    [Fill] private RangeBox RangeDisabledPrefabOpponent;

    /// <summary>The place of each row of the range map.</summary>
    [Fill]
    private List<Transform> rangeBoxParentList = [];

    public void Setup(ICard card, PlayerArea selfArea, PlayerArea opponentArea, IReadOnlyList<ActionSkillTargetData> targetFilter)
    {
        Hide();
        if (selfArea.GetSquareByCardIndex(card.Index) is not { Index: var unitPosition })
            return;
        var spent = 0;
        foreach (var (row, (isOwn, tiles)) in RANGE_MAP.Index())
        {
            var area = isOwn ? selfArea : opponentArea;
            var isAhead = !isOwn || unitPosition > tiles[^1];
            if (spent >= card.Range || !isAhead || !area.IsUnitExist(tiles))
                continue;
            var isTargeted = targetFilter.Any(target => target.UserId == area.PlayerId && tiles.Contains(target.FieldPosition));
            var box = FreeBox(isOwn ? (isTargeted ? RangePrefabSelf : RangeDisabledPrefabSelf) : (isTargeted ? RangePrefabOpponent : RangeDisabledPrefabOpponent));
            box.SceneObject.SetParent(rangeBoxParentList[row].SceneObject);
            box.Transform.LocalPosition = default;
            box.Setup(++spent);
        }
    }

    public void Hide()
    {
        foreach (var (_, box) in boxes)
            box.Show(false);
    }

    private RangeBox FreeBox(RangeBox template)
    {
        if (boxes.Find(made => made.Template == template && !made.Box.ActiveSelf).Box is { } free)
            return free;
        boxes.Add((template, (RangeBox)template.CopyObject(SceneObject)));
        return boxes[^1].Box;
    }
}
