/*
 * Describes both sides' boards for the messages that start a turn or join a battle. Of goes
 * through the seats and has the private Describe build each record from that seat's Side.
 * StepMessages also uses the smaller pieces on their own, so a change to their keys shows in
 * several messages.
 */
using Server.Battle.Rules;

namespace Server.Battle.Wire;

/// <summary>The whole board as the contract's player records. A placing that is not yet shown is not in them.</summary>
internal static class PlayerRecords
{
    /// <summary>
    /// Without a test for it, both players are reported as online.
    /// </summary>
    public static object Of(Match match, BattleState state, Func<Seat, bool>? isOnline = null) =>
        match.BySeat(seat => Describe(seat, state[seat.Side], isOnline?.Invoke(seat) ?? true));

    /// <summary>
    /// Keyed by the element's number, not by its place in the list.
    /// </summary>
    public static Dictionary<int, int> Describe(ElementLevels levels) => ElementLevels.Elements.ToDictionary(element => (int)element, element => levels[element]);

    /// <summary>Nothing raises the aura.</summary>
    public static Dictionary<string, int> DescribeVariables(Side side) => new() { ["AURA"] = 0, ["GRIMOIRE_COUNT"] = side.SpellsPlayed };

    /// <summary>
    /// The flags set to false at the end are constants here; no rule feeds them.
    /// </summary>
    public static object DescribeStatus(Unit unit) => new
    {
        hp = unit.Hp,
        max_hp = unit.MaxHp,
        at = unit.At,
        df = unit.Df,
        agi = unit.Agi,
        rng = unit.Range,
        level = unit.Card.Level,
        is_rank_up = unit.IsRankedUp,
        has_rank_up = unit.Card.RankUpLevel is not null,
        is_action_end = unit.HasActed,
        is_remove_candidate = unit.IsAbandoned,
        is_lock = false,
        is_invalid_skill = false,
        is_invalid_attack = false,
        is_awake = false,
    };

    /// <summary>
    /// Cards are known by their index in side.Cards, which field_position, cemetery and vanish
    /// refer to, while hand holds one flag per card. An empty tile is sent as null. For each card,
    /// start shows the values of a fresh unit, and turn those of the unit on the field, or again
    /// fresh ones if the card is on no tile.
    /// </summary>
    private static object Describe(Seat seat, Side side, bool isOnline) => new
    {
        user_id = seat.Number,
        open_id = seat.OpenId,
        sp = side.Sp,
        next_sp = RuleNumbers.Standard.SpPerTurn,
        life = side.Life,
        online = isOnline,
        element_levels = Describe(side.Elements),
        field_position = Tiles.All.ToDictionary(tile => tile, tile => side.Taken.Contains(tile) ? side[tile].Index : (int?)null),
        variables = DescribeVariables(side),
        deck = new
        {
            cards = side.Cards.Select((card, index) => new
            {
                user_id = seat.Number,
                index,
                master_card_id = card.Id,
                base_id = card.BaseId,
                condition = (int)side.ZoneOf(index),
                status = new
                {
                    start = DescribeStatus(new Unit(card, index)),
                    turn = DescribeStatus(side.FindTile(index) is { } tile ? side[tile] : new Unit(card, index)),
                },
            }),
            shields = side.Shields.Select((shield, index) => new { master_shield_id = shield.Id, life = side.LifeOfShield(index), index }),
            hand = side.Cards.Select((_, index) => side.IsInHand(index)),
            cemetery = side.Cemetery.Reverse(),
            vanish = side.CardsIn(Zone.Vanished),
        },
    };
}
