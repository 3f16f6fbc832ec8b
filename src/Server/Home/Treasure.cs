using Server.Battle;
using Server.Economy;
using Server.State;

namespace Server.Home;

/// <summary>Treasure boxes are won in battles, put into a slot, and opened by time or by a key.</summary>
internal sealed class Treasure
{
    private readonly World world;

    public Treasure(World world)
    {
        this.world = world;
        world.Deeds.Done += AwardBox;
    }

    /// <summary>The boxes that are being unlocked. One that only another version knows goes back to the player's items, and waits there for it.</summary>
    public SortedDictionary<int, BoxSlots.Filling> SlotsOf(Player player)
    {
        var slots = world.Documents.Load<BoxSlots>(player.Id).Slots;
        foreach (var (slot, box) in slots.Where(slot => BoxKind.Find(slot.Value.BoxId) is null).ToList())
        {
            slots.Remove(slot);
            world.Ledger.Grant(player, Reward.Box(box.BoxId));
        }

        return slots;
    }

    /// <summary>Whether a box can be opened, or put into a free slot.</summary>
    public bool HasWork(Player player)
    {
        var slots = SlotsOf(player);
        return slots.Values.Any(box => box.IsUnlocked(world.Time.GetServerTime()))
            || (slots.Count < BoxSlots.Count && BoxKind.All.Any(kind => world.Ledger.Count(player, RewardKind.TreasureBox, kind.Id) > 0));
    }

    /// <exception cref="Refusal">The slot is taken, or the player has no such box.</exception>
    public void Put(Player player, int slot, int boxId)
    {
        if (slot is < 1 or > BoxSlots.Count || SlotsOf(player).ContainsKey(slot))
            throw new Refusal("その場所には宝箱を置けません。", "You cannot put a box there.");
        world.Ledger.Pay(player, Price.Of(Reward.Box(boxId)));
        SlotsOf(player)[slot] = new(boxId, world.Time.GetServerTime());
    }

    /// <summary>Grants what is in the box of a slot. A key that is offered is always taken: the game counts it as spent.</summary>
    /// <exception cref="Refusal">There is no box, it is still locked, or the player has no key.</exception>
    public List<Reward> Open(Player player, int slot, bool usesKey)
    {
        if (!SlotsOf(player).Remove(slot, out var box))
            throw new Refusal("そこに宝箱はありません。", "There is no box there.");
        if (usesKey)
            world.Ledger.Pay(player, Price.Of(Reward.Keys(1)));
        else if (!box.IsUnlocked(world.Time.GetServerTime()))
            throw new Refusal("この宝箱はまだ開けられません。", "This box is still locked.");

        var contents = box.Kind.DrawContents(world);
        world.Ledger.Grant(player, contents);
        world.Deeds.Tell(player, new Deed(DeedKind.BoxOpened));
        return contents;
    }

    /// <summary>Friends could hand each other wins, and what is scripted is easily won again.</summary>
    private static bool EarnsBox(BattleFought battle) => battle.Result == BattleResult.Win && battle.Match.Type switch
    {
        BattleType.Free or BattleType.VersusFree or BattleType.VersusRate => true,
        BattleType.Story => battle.IsFirstClear,
        _ => false,
    };

    private void AwardBox(Player player, Deed deed)
    {
        if (deed is BattleFought battle && EarnsBox(battle))
            battle.Rewards.Add(Reward.Box(BoxKind.Draw(world.Random, battle.Match.IsVersus).Id));
    }
}
