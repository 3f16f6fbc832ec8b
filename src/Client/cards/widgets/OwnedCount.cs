namespace Game.Cards;

/// <summary>How the number of copies that the player owns is written: after the first picture of its label.</summary>
public static class OwnedCount
{
    /// <summary>The largest number that has room on a small card.</summary>
    public const int Most = 999;

    public static string Text(int count) => $"<sprite=0>{Math.Max(0, count)}";

    public static string ShortText(int count) => count > Most ? Text(Most) + "+" : Text(count);
}
