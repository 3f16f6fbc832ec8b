using Game.Items;

/// <summary>A present as the player sees it.</summary>
public abstract class PresentItem(ItemData entry, int presentId, string? message) : Item(entry)
{
    public int PresentId => presentId;

    public string Message => message ?? "";
}
