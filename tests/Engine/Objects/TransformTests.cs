/*
 * Checks how anchors, pivot, size delta and position make a rectangle, how places and directions
 * go between local and world space, and how angles survive the way through a rotation. The tests
 * on places share MakePair, which gives a parent of known size with one child. Place brings the
 * child's rectangle into the parent's lower left corner, and the Near methods compare with a small
 * tolerance because the values are floats.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

public class TransformTests
{
    /// <summary>All in a parent of 400 x 300 whose lower left corner is the origin of the expected rectangles: x, y, width, height.</summary>
    [Theory]
    [InlineData("in the middle", "0.5 0.5 0.5 0.5", "0.5 0.5", "100 50", "0 0", "150 125 100 50")]
    [InlineData("from its own corner", "0.5 0.5 0.5 0.5", "0 1", "100 50", "10 20", "210 120 100 50")]
    [InlineData("at the upper right", "1 1 1 1", "1 1", "100 50", "-10 -20", "290 230 100 50")]
    [InlineData("over all", "0 0 1 1", "0.5 0.5", "0 0", "0 0", "0 0 400 300")]
    [InlineData("over all, with edges", "0 0 1 1", "0.5 0.5", "-20 -60", "0 0", "10 30 380 240")]
    [InlineData("over all, moved by its corner", "0 0 1 1", "0 0", "-40 0", "30 5", "30 5 360 300")]
    [InlineData("along the top", "0 1 1 1", "0.5 1", "0 80", "0 -5", "0 215 400 80")]
    [InlineData("between thirds", "0.25 0.5 0.75 1", "0 0.5", "10 10", "0 0", "100 145 210 160")]
    [InlineData("nothing left", "0 0 1 1", "0.5 0.5", "-500 0", "0 0", "200 0 0 300")]
    public void Rectangles(string name, string anchors, string pivot, string sizeDelta, string position, string expected)
    {
        // Only labels the case in the test results.
        _ = name;
        var (parent, child) = MakePair();
        var a = Numbers(anchors);
        child.AnchorMin = new Vector2(a[0], a[1]);
        child.AnchorMax = new Vector2(a[2], a[3]);
        child.Pivot = Pair(pivot);
        child.SizeDelta = Pair(sizeDelta);
        child.AnchoredPosition = Pair(position);
        var e = Numbers(expected);
        var wanted = new Rect(e[0], e[1], e[2], e[3]);
        // Take "from its own corner": the anchors meet at 200, 150 and the position moves the
        // pivot to 210, 170. Pivot 0 1 is the upper left corner, so the rectangle starts at 210
        // and at 170 - 50 = 120. With spread anchors the size delta is added to the span: 400 - 20
        // = 380 wide in "over all, with edges".
        Near(wanted, Place(parent, child));

        // The corner offsets say the same from the anchors, and moving one corner leaves the other.
        var lowerAnchor = child.AnchorMin * parent.Rect.Size;
        var upperAnchor = child.AnchorMax * parent.Rect.Size;
        // In "nothing left" the width would be 400 - 500 = -100 and is held at 0, so the corners
        // no longer tell the size delta and cannot be compared with the offsets.
        if (wanted.Width > 0)
        {
            Near(wanted.Min - lowerAnchor, child.OffsetMin);
            Near(wanted.Max - upperAnchor, child.OffsetMax);
            child.OffsetMin -= new Vector2(7, 9);
            Near(Rect.Between(wanted.Min - new Vector2(7, 9), wanted.Max), Place(parent, child));
            child.OffsetMax += new Vector2(11, 13);
            Near(Rect.Between(wanted.Min - new Vector2(7, 9), wanted.Max + new Vector2(11, 13)), Place(parent, child));
        }

        var pivotAt = child.Position;
        // Whatever the anchors are, setting a size has to work around the pivot, which stays in
        // place.
        child.SetSize(new Vector2(64, 32));
        Near(new Vector2(64, 32), child.Rect.Size);
        Assert.Equal(pivotAt, child.Position);

        // A parent that grows takes its children along by their anchors.
        parent.SizeDelta += new Vector2(100, 100);
        // The child grows by its share of the parent's growth: anchors from 0.25 0.5 to 0.75 1 add
        // 50 each way, giving 114 x 82, while anchors that meet add nothing.
        Near(new Vector2(64, 32) + (child.AnchorMax - child.AnchorMin) * 100, child.Rect.Size);
    }

    [Fact]
    public void PlacesGoToTheWorldAndBack()
    {
        var (parent, child) = MakePair();
        parent.LocalAngles = new Vector3(20, 130, 250);
        parent.LocalScale = new Vector3(2);
        parent.Position = new Vector3(5, -6, 7);
        child.LocalAngles = new Vector3(0, 0, 90);
        child.Position = new Vector3(1, 2, 3);
        Near(new Vector3(1, 2, 3), child.Position);
        Near(new Vector3(1, 2, 3), parent.ToWorld(child.LocalPosition));
        Near(new Vector3(4, 5, 6), child.ToLocal(child.ToWorld(new Vector3(4, 5, 6))));
        // The parent's scale of 2 doubles the length of the axis in the world, so it is normalized
        // before it is compared with the direction.
        Near(Vector3.Normalize(child.ToWorld(Vector3.UnitZ) - child.Position), child.Forward);

        // Under another parent it stays where it was, if that is wanted, and can be turned to a given direction.
        var other = new SceneObject("Other").Transform;
        other.LocalAngles = new Vector3(0, 45, 10);
        other.Position = new Vector3(100, 0, 0);
        // A point away from the pivot also shows whether rotation and scale were kept, which the
        // position alone would not.
        var corner = child.ToWorld(new Vector3(10, 20, 0));
        child.SceneObject.SetParent(other.SceneObject, true);
        Near(corner, child.ToWorld(new Vector3(10, 20, 0)));
        child.Rotation = Quaternion.Identity;
        Near(Vector3.UnitZ, child.Forward);
        // The turn about Y is applied last, so adding 90 to it turns the child by a pure quarter
        // about the world's Y axis, from Z to X, despite the 10 degrees about Z.
        other.LocalAngles += new Vector3(0, 90, 0);
        Near(Vector3.UnitX, child.Forward);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(30, 200, 310)]
    [InlineData(330, 10, 45)]
    [InlineData(90, 40, 0)]
    [InlineData(270, 40, 0)]
    public void AnglesComeBack(float x, float y, float z)
    {
        var back = Angles.FromRotation(Angles.ToRotation(new Vector3(x, y, z)));
        // Rounding can turn 359.99 into 360, which the remainder brings back to 0. At 90 and 270
        // about X, the turns about Y and Z share an axis, and the cases expect the whole turn in
        // Y.
        Assert.Equal([x, y, z], new[] { back.X, back.Y, back.Z }.Select(angle => MathF.Round(angle, 1) % 360));
    }

    private static (Transform Parent, Transform Child) MakePair()
    {
        _ = new Stage();
        var parent = new SceneObject("Parent").Transform;
        parent.IsRect = true;
        parent.SizeDelta = new Vector2(400, 300);
        // Off centre, so the parent's rectangle runs from -100, -225 to 300, 75 and a mix-up of
        // its pivot with its corner or middle shows.
        parent.Pivot = new Vector2(0.25f, 0.75f);
        var child = new SceneObject("Child", parent.SceneObject).Transform;
        child.IsRect = true;
        return (parent, child);
    }

    /// <summary>The child's rectangle from the parent's lower left corner.</summary>
    private static Rect Place(Transform parent, Transform child)
    {
        // Local positions count from the parent's pivot. In "in the middle" the child is at 100,
        // -75, which is 200, 150 from the corner; its own rectangle starts 50, 25 before that.
        var from = new Vector2(child.LocalPosition.X, child.LocalPosition.Y) - parent.Rect.Min;
        return Rect.Between(from + child.Rect.Min, from + child.Rect.Max);
    }

    /// <summary>
    /// The invariant culture reads "0.5" alike under any regional setting.
    /// </summary>
    private static float[] Numbers(string text) => [.. text.Split(' ').Select(part => float.Parse(part, System.Globalization.CultureInfo.InvariantCulture))];

    private static Vector2 Pair(string text) => new(Numbers(text)[0], Numbers(text)[1]);

    private static void Near(Rect expected, Rect actual)
    {
        Near(expected.Min, actual.Min);
        Near(expected.Max, actual.Max);
    }

    private static void Near(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.001f, $"expected {expected}, got {actual}");

    private static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"expected {expected}, got {actual}");
}
