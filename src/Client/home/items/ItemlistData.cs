using Requests.Http;

/// <summary>The player's items, in the server's order.</summary>
public sealed class ItemlistData(ItemListReceiveData record)
{
    public List<ItemlistItemData> Items { get; } =
        [.. (record.Items ?? []).Select(entry => new ItemlistItemData(entry) { ExpiredAt = entry.ExpiredAt, Description = entry.Description ?? "" })];
}
