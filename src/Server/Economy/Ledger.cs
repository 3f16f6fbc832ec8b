using Server.Cards;
using Server.State;

namespace Server.Economy;

/// <summary>The one way by which players get things and pay with them.</summary>
internal sealed class Ledger(World world)
{
    /// <summary>No amount grows beyond this, so that the game can add up both kinds of crystals.</summary>
    public const int Most = 999_999_999;

    /// <summary>Gives rewards of any kind. Experience raises the level as far as it reaches.</summary>
    public void Grant(Player player, params IEnumerable<Reward> rewards)
    {
        foreach (var reward in rewards)
        {
            ArgumentOutOfRangeException.ThrowIfNegative(reward.Count);
            Add(player, reward.Kind, reward.MasterId, reward.Count);
        }
    }

    /// <summary>Takes a price.</summary>
    /// <exception cref="Refusal">The player has too little.</exception>
    public void Pay(Player player, Price price)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(price.Count);
        var first = Math.Min(price.Count, Count(player, price.Kind, price.MasterId));
        var rest = price.Count - first;
        if (rest > (price.Otherwise is { } second ? Count(player, second) : 0))
            throw new Refusal(ResultCode.Refused, Lack(price.Kind));
        Add(player, price.Kind, price.MasterId, -first);
        if (price.Otherwise is { } other)
            Add(player, other, null, -rest);
    }

    /// <summary>How many of a thing the player has.</summary>
    public int Count(Player player, RewardKind kind, int? masterId = null) => kind switch
    {
        RewardKind.FreeCrystal => player.FreeCrystal,
        RewardKind.PaidCrystal => player.TollCrystal,
        RewardKind.Medal => player.Medal,
        RewardKind.Exp => player.Exp,
        RewardKind.Card or RewardKind.Shield => StockOf(player, kind).GetValueOrDefault(masterId ?? 0),
        _ => world.Documents.Load<Inventory>(player.Id).Of(kind).GetValueOrDefault(masterId ?? 0),
    };

    /// <summary>The reward record of the contract; an answer may add keys to it. The game finds a name that is left empty in its own tables.</summary>
    public Dictionary<string, object?> Describe(Player reader, Reward reward)
    {
        var item = Items.Find(reward.Kind, reward.MasterId);
        return new()
        {
            ["type"] = (int)reward.Kind,
            ["master_id"] = reward.MasterId,
            ["name"] = item is null ? "" : reader.Choose(item.Name),
            ["num"] = reward.Count,
            ["resource_id"] = item?.ResourceId ?? "",
        };
    }

    /// <inheritdoc cref="Describe(Player, Reward)"/>
    public List<Dictionary<string, object?>> Describe(Player reader, IEnumerable<Reward> rewards) => [.. rewards.Select(reward => Describe(reader, reward))];

    private static Phrase Lack(RewardKind kind) => kind switch
    {
        RewardKind.FreeCrystal or RewardKind.PaidCrystal => new("クリスタルが足りません。", "Not enough crystals."),
        RewardKind.Medal => new("メダルが足りません。", "Not enough medals."),
        _ => new("所持数が足りません。", "You don't have enough of these."),
    };

    private void Add(Player player, RewardKind kind, int? masterId, int count)
    {
        var total = (int)Math.Min((long)Count(player, kind, masterId) + count, Most);
        switch (kind)
        {
            case RewardKind.FreeCrystal:
                player.FreeCrystal = total;
                break;
            case RewardKind.PaidCrystal:
                player.TollCrystal = total;
                break;
            case RewardKind.Medal:
                player.Medal = total;
                break;
            case RewardKind.Exp:
                player.Exp = total;
                RaiseLevel(player);
                break;
            case var _ when total == 0:
                StockOf(player, kind).Remove(masterId ?? 0);
                break;
            default:
                StockOf(player, kind)[masterId ?? 0] = total;
                break;
        }
    }

    private void RaiseLevel(Player player)
    {
        while (player.Exp >= player.ExpForLevel)
        {
            player.Exp -= player.ExpForLevel;
            player.Level++;
            world.Deeds.Tell(player, new Deed(DeedKind.LevelGained));
        }
    }

    private SortedDictionary<int, int> StockOf(Player player, RewardKind kind)
    {
        if (kind is RewardKind.Card or RewardKind.Shield)
        {
            var collection = world.Documents.Load<Collection>(player.Id);
            return kind == RewardKind.Card ? collection.Cards : collection.Shields;
        }

        var stocks = world.Documents.Load<Inventory>(player.Id).Stocks;
        stocks.TryAdd(kind, []);
        return stocks[kind];
    }
}
