using Engine;

namespace Game.Cards;

/// <summary>How the number of copies that the player owns is written: after the first picture of its label.</summary>
public static class OwnedCount
{
    /// <summary>The largest number that has room on a small card.</summary>
    public const int Most = 999;

    private const float OpacityOfNone = 0.45f;

    public static string Text(int count) => $"<sprite=0>{Math.Max(0, count)}";

    /// <summary>Writes the count of a small card; none at all is written faintly.</summary>
    public static void ShowShort(Label? label, int count)
    {
        label?.Text = count > Most ? Text(Most) + "+" : Text(count);
        label?.Color = label.Color.WithAlpha(count > 0 ? 1 : OpacityOfNone);
    }
}
