using System.Globalization;
using Engine;
using Game.Cards;

namespace Game.Items;

/// <summary>
/// A reward as the player sees it: its name, its number and its pictures. It works on the record that it was made from,
/// so a name and pictures once found are there for all who hold the record.
/// </summary>
public class Item
{
    private const string CountWord = "Common/common_146";

    private readonly ItemData itemData;

    private bool isDetail;

    public Item()
        : this(new ItemData())
    {
    }

    public Item(ItemData itemData)
    {
        this.itemData = itemData;
    }

    public Item(RewardType itemType, string name, int num)
        : this(itemType, null, name, num, null)
    {
    }

    public Item(RewardType itemType, int? masterId, string? name, int num, string? resourceId)
        : this(new ItemData { Type = itemType, MasterId = masterId, Name = name, Num = num, ResourceId = resourceId })
    {
    }

    public RewardType RewardType => itemData.Type;

    public int? MasterId => itemData.MasterId;

    public int Num => itemData.Num;

    public string? Name => itemData.Name;

    public string? ResourceId => itemData.ResourceId;

    /// <summary>The small picture; of a treasure box in detail, the chest.</summary>
    public Sprite? Sprite => itemData.Sprite;

    /// <summary>The art of a card or shield in detail.</summary>
    public Sprite? CardSprite => itemData.CardSprite;

    /// <summary>The name of a kind of reward; empty for none.</summary>
    public static string SummaryName(RewardType rewardType) => TermOf(rewardType) is { } term ? Localization.Get(term) : "";

    /// <summary>One item for each kind and name, with all their numbers together.</summary>
    public static List<Item> GroupByName<T>(List<T> itemList)
        where T : Item
        => [.. itemList.GroupBy(item => (item.RewardType, item.Name)).Select(group => new Item(group.Key.RewardType, group.Key.Name!, group.Sum(item => item.Num)))];

    /// <summary>One item for each kind, with all their numbers together.</summary>
    public static List<Item> GroupByType<T>(List<T> itemList)
        where T : Item
        => [.. itemList.GroupBy(item => item.RewardType).Select(group => new Item(group.Key, SummaryName(group.Key), group.Sum(item => item.Num)))];

    public Sprite? GetSprite() => Sprite;

    /// <summary>Whether the large picture is loaded too.</summary>
    public void SetDetail(bool value) => isDetail = value;

    /// <summary>Adds to the number.</summary>
    public void Sum(int num) => itemData.Num += num;

    /// <summary>Name and number, as <see cref="ToText"/>; a missing name is found first.</summary>
    public string ItemName()
    {
        FindName();
        return ToText();
    }

    /// <summary>The name alone: that of its card or shield, else the server's, else that of its kind.</summary>
    public string FindName()
    {
        var name = RewardType switch
        {
            RewardType.Card => GameUtility.Card(MasterId)?.Name,
            RewardType.Shield => GameUtility.Shield(MasterId)?.Name,
            _ => null,
        } ?? itemData.Name;
        return itemData.Name = string.IsNullOrEmpty(name) ? Localization.Get(TermOf(RewardType) ?? "Common/common_125") : name;
    }

    /// <summary>Name and number.</summary>
    public string ToText() => RewardType switch
    {
        RewardType.FreeCrystal or RewardType.Crystal => $"{Num} {Name}",
        RewardType.Exp => $"{Name} {Num}",
        _ => $"{Name} {ToNumText()}",
    };

    /// <summary>The number alone.</summary>
    public string ToNumText() => $"{Localization.Get(CountWord)}{Num}";

    /// <inheritdoc cref="LoadItemSprite(Action?)"/>
    public void LoadSprite(Action? callback) => LoadItemSprite(callback);

    /// <inheritdoc cref="LoadItemSprite(Action?)"/>
    public void LoadItemSprite(bool isDetail, Action? callback)
    {
        SetDetail(isDetail);
        LoadItemSprite(callback);
    }

    /// <summary>Loads the pictures anew. Calls back once all have come, or are known to be missing; at once when they are there already.</summary>
    public void LoadItemSprite(Action? callback)
    {
        var pending = 2;
        var hasChest = false;
        LoadIcon(sprite =>
        {
            if (!hasChest)
                itemData.Sprite = sprite;
            Arrive();
        });
        if (isDetail && MasterId > 0)
            LoadDetail(StoreDetail, Arrive);
        else
            Arrive();

        void StoreDetail(Sprite? sprite)
        {
            if (RewardType != RewardType.TreasureBox)
            {
                itemData.CardSprite = sprite;
            }
            else if (sprite is not null)
            {
                hasChest = true;
                itemData.Sprite = sprite;
            }

            Arrive();
        }

        void Arrive()
        {
            if (--pending == 0)
                callback?.Invoke();
        }
    }

    private static string? TermOf(RewardType type) => type switch
    {
        RewardType.Card => "Common/common_24",
        RewardType.Shield => "Common/common_75",
        RewardType.Title => "Common/common_135",
        RewardType.Plate => "Common/common_136",
        RewardType.FreeCrystal => "Shop/shop_19",
        RewardType.Exp => "Common/common_134",
        RewardType.Playmat => "Common/common_191",
        RewardType.Medal => "Common/common_192",
        RewardType.Crystal => "Shop/shop_20",
        RewardType.TreasureBox => "Treasure/TreasureTitle",
        RewardType.Key => "Treasure/TreasureKeyLavel",
        RewardType.PackTicket => "Common/common_194",
        _ => null,
    };

    private string PictureName() =>
        string.IsNullOrEmpty(ResourceId) ? (MasterId ?? 0).ToString(CultureInfo.InvariantCulture) : ResourceId;

    private void LoadIcon(Action<Sprite?> callback)
    {
        switch (RewardType)
        {
            case RewardType.PackTicket:
                GameUtility.LoadPackTicketSprite(MasterId ?? 0, callback);
                break;
            case RewardType.TreasureBox:
                GameUtility.LoadTreasureIconSprite(PictureName(), callback);
                break;
            case RewardType.Plate:
                GameUtility.LoadPlateSprite(MasterId ?? 0, callback);
                break;
            default:
                GameUtility.LoadItemSprite((int)RewardType, callback);
                break;
        }
    }

    /// <param name="callback">Takes the large picture.</param>
    /// <param name="onNone">Called instead when the reward has none.</param>
    private void LoadDetail(Action<Sprite?> callback, Action onNone)
    {
        if (RewardType == RewardType.TreasureBox)
            GameUtility.LoadTreasureBoxSprite(PictureName(), callback);
        else if (RewardType == RewardType.Shield && GameUtility.Shield(MasterId) is { } shield)
            GameUtility.LoadCardSprite(CardType.Shield, shield.MasterShieldId, shield.OverrideCardImageId, callback);
        else if (RewardType == RewardType.Card && GameUtility.Card(MasterId) is { } card)
            GameUtility.LoadCardSprite(card.Type, card.MasterId, card.OverrideCardImageId, callback);
        else
            onNone();
    }
}
