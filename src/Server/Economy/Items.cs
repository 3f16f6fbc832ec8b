using Server.Community;

namespace Server.Economy;

/// <summary>Keys, boxes, tickets and titles: the things whose names the game has no table for.</summary>
internal static class Items
{
    // A battle's result names no picture, so the game takes the id of a box for its name.
    public const int VermilionBox = 1009101;
    public const int IndigoBox = 1009102;
    public const int MoonlightBox = 1009103;
    public const int GoldenBox = 1009104;

    /// <summary>Good for one pack of any expansion.</summary>
    public const int PackTicket = 100;

    public static IReadOnlyList<ItemRow> All { get; } =
    [
        new(RewardKind.Key, null, new("宝箱の鍵", "Treasure Key"), new("宝箱をすぐに開けられます。", "Opens a treasure box at once.")),
        new(RewardKind.TreasureBox, VermilionBox, new("朱の宝箱", "Vermilion Box"), new("ささやかな宝物が入っています。", "Holds a small treasure.")),
        new(RewardKind.TreasureBox, IndigoBox, new("藍の宝箱", "Indigo Box"), new("うれしい宝物が入っています。", "Holds a fine treasure.")),
        new(RewardKind.TreasureBox, MoonlightBox, new("月夜の宝箱", "Moonlight Box"), new("めずらしい宝物が入っています。", "Holds a rare treasure.")),
        new(RewardKind.TreasureBox, GoldenBox, new("黄金の宝箱", "Golden Box"), new("とびきりの宝物が入っています。", "Holds a splendid treasure.")),
        new(RewardKind.PackTicket, PackTicket, new("パックチケット", "Pack Ticket"), new("ショップでカードパックと交換できます。", "Exchange it for a card pack in the shop.")),
    ];

    public static ItemRow? Find(RewardKind kind, int? masterId) => kind == RewardKind.Title && Titles.Find(masterId ?? 0) is { } title
        ? new ItemRow(kind, masterId, new($"称号「{title.Words.Japanese}」", $"Title \"{title.Words.English}\""), title.HowTo)
        : All.FirstOrDefault(item => item.Kind == kind && item.MasterId == masterId);
}
