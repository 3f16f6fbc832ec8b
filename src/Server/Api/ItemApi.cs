/*
 * Lists what the player holds and passes the handling of treasure boxes on to World.Treasure.
 * Counts come from the ledger, while slots and the opening of boxes are left to Treasure. Opening
 * by time and opening by key share one method, and its answer describes the contents along with
 * the holdings after them.
 */
using Server.Economy;
using Server.Home;

namespace Server.Api;

/// <summary>The keys, tickets and treasure boxes that a player holds, and the slots in which boxes are unlocked.</summary>
internal static class ItemApi
{
    public static void AddTo(ApiRoutes api)
    {
        api.Add("user/item/list", ListItems);
        api.Add("treasure_box/index", ListBoxes);
        api.Add("treasure_box/put/{slot}/{box}", Put);
        // Both ways of opening differ only in this flag, which goes on to Treasure.Open unchanged.
        api.Add("treasure_box/open/{slot}", call => Open(call, usesKey: false));
        api.Add("treasure_box/force_open/{slot}", call => Open(call, usesKey: true));
    }

    /// <summary>The boxes that are being unlocked.</summary>
    public static object DescribeSlots(Call call) =>
        call.World.Treasure.SlotsOf(call.Player).Select(slot => new { slot_no = slot.Key, put_at = slot.Value.PutAt, master = Describe(call, slot.Value.Kind) });

    /// <summary>
    /// Items of which the player has none are left out, so an empty list means that they hold
    /// nothing.
    /// </summary>
    private static object ListItems(Call call) => new
    {
        items =
            from item in Items.All
            let count = call.World.Ledger.Count(call.Player, item.Kind, item.MasterId)
            where count > 0
            select call.Describe(new Reward(item.Kind, count, item.MasterId), ("description", call.Player.Choose(item.Description))),
    };

    private static object ListBoxes(Call call) => new
    {
        in_progress = DescribeSlots(call),
        treasure_box_items =
            from kind in BoxKind.All
            let count = call.World.Ledger.Count(call.Player, RewardKind.TreasureBox, kind.Id)
            where count > 0
            select new { num = count, master = Describe(call, kind) },
        treasure_box_key_num = call.World.Ledger.Count(call.Player, RewardKind.Key),
    };

    private static object Put(Call call)
    {
        call.World.Treasure.Put(call.Player, call.Number("slot"), call.Number("box"));
        return Answer.Empty;
    }

    private static object Open(Call call, bool usesKey)
    {
        // Nothing is granted here, unlike in PackApi.Buy: the contents are only described.
        // Holdings is asked after the opening, so its numbers are those that the opening left
        // behind.
        var contents = call.World.Treasure.Open(call.Player, call.Number("slot"), usesKey);
        return new { rewards = call.World.Ledger.Describe(call.Player, contents), holdings = Holdings.After(call, contents) };
    }

    private static object Describe(Call call, BoxKind kind)
    {
        // Each BoxKind needs an entry in Items with the same id. Without one the item is null, and
        // both the list of boxes and the slots fail on its name.
        var item = Items.Find(RewardKind.TreasureBox, kind.Id)!;
        return new { treasure_box_id = kind.Id, name = call.Player.Choose(item.Name), open_minutes = kind.Minutes, resource_id = item.ResourceId, effect_id = 0 };
    }
}
