using System.Numerics;

namespace Engine;

/// <summary>Draws over a label what belongs to typing: the caret, the selected part, and a line below what an input method still composes.</summary>
internal sealed class TextMarks : Graphic
{
    public const float CaretWidth = 2;
    private const double BlinkSeconds = 0.5;
    private const float SelectionOpacity = 0.35f;

    private double shownSince;

    public Label Label { get; set; } = null!;

    public Range Selected { get; set; }

    public Range Composed { get; set; }

    public int Caret { get; set; }

    /// <summary>Lets the caret be seen for a while: it must not blink away while it moves.</summary>
    public void RestartBlinking() => shownSince = Stage.Current.Clock.UnscaledTime;

    protected internal override void Draw(DrawList list, float opacity)
    {
        var plane = new LocalPlane(Transform);
        var color = Label.Color.WithAlpha(Label.Color.A * opacity);
        Mark(list, plane, Selected, color.WithAlpha(color.A * SelectionOpacity), 1);
        Mark(list, plane, Composed, color, 0.06f);
        if ((Stage.Current.Clock.UnscaledTime - shownSince) % (2 * BlinkSeconds) >= BlinkSeconds)
            return;
        var (center, height) = Label.CaretAt(Caret);
        Fill(list, plane, new Rect(center.X - CaretWidth / 2, center.Y - height / 2, CaretWidth, height), color);
    }

    private static void Fill(DrawList list, in LocalPlane plane, Rect area, Color color) =>
        plane.Fill(list.AddQuads(1, null), area, Vector2.Zero, Vector2.One, color.ToBytes());

    /// <summary>Covers the lower part of each line from one character to another; lines that go on are covered to their end.</summary>
    private void Mark(DrawList list, in LocalPlane plane, Range range, Color color, float part)
    {
        if (range.Start.Value >= range.End.Value)
            return;
        var (from, height) = Label.CaretAt(range.Start.Value);
        for (var i = range.Start.Value + 1; i <= range.End.Value; i++)
        {
            var (to, nextHeight) = Label.CaretAt(i);
            var isNextLine = to.Y != from.Y;
            if (!isNextLine && i < range.End.Value)
                continue;
            var right = isNextLine ? Math.Max(from.X, Transform.Rect.Right) : to.X;
            Fill(list, plane, new Rect(from.X, from.Y - height / 2, right - from.X, height * part), color);
            (from, height) = (to, nextHeight);
        }
    }
}
