/*
 * Works out position, turn, scale and, for rectangles, anchors, pivot and size from the attributes
 * collected on a node. Of is the way in: it reads the plain values first and then lets SetRect add
 * the rectangle's share to the position. The two axes are computed apart, each by an Anchoring
 * that either keeps to one point of the parent or stretches between two.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Where an object stands, reckoned from its attributes. "at" names the edge or corner of the parent that it keeps to; along an axis that "at" does not
/// name and that has no size, it fills the parent.
/// </summary>
internal sealed class Placement
{
    /// <summary>A size that shows at once that none was given.</summary>
    private const float DefaultSize = 100;

    /// <summary>
    /// The index in these arrays halved is the anchor: left and bottom 0, the middle 0.5, right and
    /// top 1. Their order must stay.
    /// </summary>
    private static readonly string[] horizontal = ["left", "center", "right"];
    private static readonly string[] vertical = ["bottom", "middle", "top"];

    private Placement()
    {
    }

    public bool IsRect { get; private set; }

    /// <summary>
    /// Fractions of the parent, from 0 at left and bottom to 1 at right and top. Without a
    /// rectangle the anchors, pivot and size stay zero.
    /// </summary>
    public Vector2 AnchorMin { get; private set; }

    public Vector2 AnchorMax { get; private set; }

    public Vector2 Pivot { get; private set; }

    /// <summary>
    /// The size itself where both anchors coincide; where they differ, what is added to the span
    /// between them.
    /// </summary>
    public Vector2 SizeDelta { get; private set; }

    public Vector3 Position { get; private set; }

    public Vector3 Scale { get; private set; } = Vector3.One;

    public Vector3 Angles { get; private set; }

    public static Placement Of(Node node, ValueConverter converter)
    {
        var place = new Placement { IsRect = !node.Own.TryGetValue("rect", out var rect) || rect.Text != "false" };
        var position = Read("pos", 2, 3) ?? [];
        // Missing numbers count as 0, so pos="10 20" gives (10, 20, 0).
        place.Position = new Vector3(position.ElementAtOrDefault(0), position.ElementAtOrDefault(1), position.ElementAtOrDefault(2));
        // A single number turns about the z axis.
        place.Angles = Read("angle", 1, 3) switch
        {
            [var z] => new Vector3(0, 0, z),
            [var x, var y, var z] => new Vector3(x, y, z),
            _ => default,
        };
        // Two numbers leave z at 1.
        place.Scale = Read("scale", 1, 2, 3) switch
        {
            [var all] => new Vector3(all),
            [var x, var y] => new Vector3(x, y, 1),
            [var x, var y, var z] => new Vector3(x, y, z),
            _ => Vector3.One,
        };
        // Must follow the position, to which SetRect adds.
        if (place.IsRect)
            place.SetRect(node, converter, Read);
        return place;

        float[]? Read(string name, params ReadOnlySpan<int> counts) =>
            node.Own.TryGetValue(name, out var setting) ? converter.Numbers(setting, counts) : null;
    }

    private void SetRect(Node node, ValueConverter converter, Reader read)
    {
        var size = read("size", 2);
        // width overrides its half of size: size="200 50" width="300" gives 300 by 50.
        var width = read("width", 1)?[0] ?? size?[0];
        var height = read("height", 1)?[0] ?? size?[1];
        var inset = read("inset", 1, 2, 4) switch
        {
            [var all] => new Sides(all),
            [var x, var y] => new Sides(x, y),
            [var left, var top, var right, var bottom] => new Sides(left, top, right, bottom),
            _ => default,
        };
        var pivot = read("pivot", 2);
        Anchoring x1, y1;
        if (read("anchors", 4) is [var minX, var minY, var maxX, var maxY])
        {
            // The pivot itself is the point held, so it causes no extra shift in Place.
            x1 = new Anchoring(minX, maxX, pivot?[0] ?? 0.5f);
            y1 = new Anchoring(minY, maxY, pivot?[1] ?? 0.5f);
        }
        else
        {
            (x1, y1) = ReadAt(node, converter, width is not null, height is not null);
        }

        // The default size counts only where the anchors coincide: at="left" without a width gives
        // 100, while a stretched axis ignores it.
        var (deltaX, positionX) = x1.Place(width ?? DefaultSize, inset.Left, inset.Right, pivot?[0]);
        // The y axis points up, so bottom is the low side.
        var (deltaY, positionY) = y1.Place(height ?? DefaultSize, inset.Bottom, inset.Top, pivot?[1]);
        AnchorMin = new Vector2(x1.Min, y1.Min);
        AnchorMax = new Vector2(x1.Max, y1.Max);
        Pivot = new Vector2(pivot?[0] ?? x1.Hold, pivot?[1] ?? y1.Hold);
        SizeDelta = new Vector2(deltaX, deltaY);
        Position += new Vector3(positionX, positionY, 0);
    }

    private static (Anchoring X, Anchoring Y) ReadAt(Node node, ValueConverter converter, bool hasWidth, bool hasHeight)
    {
        int? x = null, y = null;
        var stretches = false;
        if (node.Own.TryGetValue("at", out var at))
        {
            // A later word for the same axis replaces the earlier one.
            foreach (var word in at.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (word == "stretch")
                    stretches = true;
                else if (Array.IndexOf(horizontal, word) is >= 0 and var across)
                    x = across;
                else if (Array.IndexOf(vertical, word) is >= 0 and var up)
                    y = up;
                else
                    converter.Fail(at, "center, or one of left, center, right and one of top, middle, bottom; stretch fills where none is named");
            }

            // "center" is a horizontal word, so standing alone it needs the vertical middle set
            // here.
            if (at.Text.Trim() == "center")
                y = 1;
        }

        // A named edge wins over "stretch". Thus "top" without a width spans the parent's width at
        // its upper edge.
        return (Anchoring.Of(x, stretches || !hasWidth), Anchoring.Of(y, stretches || !hasHeight));
    }

    /// <summary>
    /// A Func would lose the params, by which callers list the permitted counts as plain arguments.
    /// </summary>
    private delegate float[]? Reader(string name, params ReadOnlySpan<int> counts);

    /// <summary>One direction of a rectangle: the anchors, and the point of the rectangle that keeps to them.</summary>
    private readonly record struct Anchoring(float Min, float Max, float Hold)
    {
        public static Anchoring Of(int? named, bool fills) =>
            named is { } edge ? new Anchoring(edge / 2f, edge / 2f, edge / 2f) : fills ? new Anchoring(0, 1, 0.5f) : new Anchoring(0.5f, 0.5f, 0.5f);

        /// <summary>The size beyond the anchors and the pivot's place. A pivot of its own leaves the rectangle where it is.</summary>
        public (float Delta, float Position) Place(float size, float insetLow, float insetHigh, float? ownPivot)
        {
            var pivot = ownPivot ?? Hold;
            if (Min < Max)
            {
                var delta = -insetLow - insetHigh;
                // Insets 10 and 20 with pivot 0.5 give delta -30 and position 10 - 15 = -5.
                return (delta, insetLow + delta * pivot);
            }

            // At the right edge (Hold 1) with inset 10, size 100 and pivot 0.5: -10 - 50 = -60,
            // which leaves the right side 10 inside the parent.
            return (size, insetLow * (1 - Hold) - insetHigh * Hold + (pivot - Hold) * size);
        }
    }
}
