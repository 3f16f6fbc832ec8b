using System.Globalization;
using Game.Items;

/// <summary>A present as the player sees it.</summary>
public abstract class PresentItem(ItemData entry, int presentId, string? message) : Item(entry)
{
    public int PresentId => presentId;

    public string Message => message ?? "";

    /// <summary>A server's time by the device's clock; null for a text that is no time.</summary>
    protected static string? LocalText(string? time, string format) =>
        ServerTime.Parse(time) is { } known ? ServerTime.Local(known).ToString(format, CultureInfo.InvariantCulture) : null;
}
