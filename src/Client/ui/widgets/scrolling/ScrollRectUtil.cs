using System.Numerics;

namespace Brannock.UI;

/// <summary>Where the items of a scroll view rest, as normalised positions. One item alone rests at 0.</summary>
public static class ScrollRectUtil
{
    public static float GetNormalizedPosition(int index, int itemNum) => index / (float)Math.Max(1, itemNum - 1);

    /// <summary>The point halfway between an item and the one before it.</summary>
    public static float GetThresholdCenterPosition(int index, int itemNum) => (2 * index - 1) / (float)Math.Max(2, 2 * itemNum - 2);

    /// <summary>The item next to which the content stands, and where that rests.</summary>
    public static PositionData GetHorizontalNextPosition(Engine.ScrollView scrollRect, int itemNum) => NextPosition(scrollRect.NormalizedPosition, 0, itemNum);

    /// <inheritdoc cref="GetHorizontalNextPosition"/>
    public static PositionData GetVerticalNextPosition(Engine.ScrollView scrollRect, int itemNum) => NextPosition(scrollRect.NormalizedPosition, 1, itemNum);

    private static PositionData NextPosition(Vector2 position, int axis, int itemNum)
    {
        var next = new PositionData(0, position);
        for (var i = 0; i < itemNum; i++)
        {
            if (position[axis] < GetThresholdCenterPosition(i, itemNum))
                continue;
            var target = position;
            target[axis] = GetNormalizedPosition(i, itemNum);
            next = new PositionData(i, target);
        }

        return next;
    }

    public readonly record struct PositionData(int TargetIndex, Vector2 TargetNormalizedPosition);
}
