using Game.Items;

/// <summary>Something that the player owns and can use, as their list of items shows it.</summary>
public sealed class ItemlistItemData(ItemData itemData) : Item(itemData)
{
    /// <summary>When it runs out, if ever.</summary>
    public DateTime? ExpiredAt { get; set; }

    public string Description { get; set; } = "";
}
