using Engine;

/// <summary>The players in a developers' lobby, a line each.</summary>
public sealed class RoomPlayerList : Component
{
    private readonly Dictionary<string, RoomPlayer> listItems = [];

    [Fill] private Label ListItemTemplate;
    [Fill] private Transform ItemRoot;

    /// <summary>By their ids as the room's messages write them.</summary>
    public IReadOnlyDictionary<string, RoomPlayer> Players => listItems;

    public void AddPlayer(int id, string name)
    {
        if (listItems.ContainsKey($"{id}"))
            return;
        var row = GameUtility.MakeClone(ListItemTemplate, ItemRoot)!;
        row.Text = name;
        listItems[$"{id}"] = new RoomPlayer(id, name, row);
    }

    /// <summary>False for a player who is not listed.</summary>
    public bool Ready(int id)
    {
        if (!listItems.TryGetValue($"{id}", out var player))
            return false;
        player.IsReady = true;
        player.ItemObject.Text = $"{player.PlayerName} 準備OK!";
        return true;
    }

    public void Leave(int id)
    {
        if (listItems.Remove($"{id}", out var player))
            player.ItemObject.SceneObject.Destroy();
    }

    public sealed record RoomPlayer(int PlayerId, string PlayerName, Label ItemObject)
    {
        public bool IsReady { get; set; }
    }
}
