using System.Numerics;
using Engine;

/// <summary>A label on a ground that is as wide as its text needs.</summary>
public sealed class PinchWindowController : Component
{
    /// <summary>How much wider the ground is.</summary>
    private const float Margin = 50;

    private Label label;
    private Transform rectTransform;

    public void Initialize()
    {
        label = GetComponentBelow<Label>()!;
        rectTransform = Transform;
    }

    public void SetText(string text) => label.Text = text;

    /// <summary>Gives the label the size of its text.</summary>
    public void AdjustText()
    {
        var place = label.Transform;
        // The height follows from the width, which the first pass has only just set.
        place.SizeDelta = new Vector2(label.PreferredWidth, label.PreferredHeight);
        place.SizeDelta = new Vector2(label.PreferredWidth, label.PreferredHeight);
    }

    public void AdjustBackground() => rectTransform.SizeDelta = new Vector2(label.Transform.Rect.Width + Margin, rectTransform.SizeDelta.Y);
}
