using System.Collections.Immutable;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Server.Cards;

namespace Server.Battle.Rules;

/// <summary>All that one player has in a battle. What changes lies within the object, so that a copy is one block of memory.</summary>
internal sealed class Side
{
    private Board board;
    private Zones zones;
    private ShieldLives shieldLives;

    public Side(IReadOnlyList<Card> cards, IReadOnlyList<Shield> shields)
    {
        Cards = [.. cards];
        Shields = [.. shields];
        for (var index = 0; index < cards.Count; index++)
            zones[index] = Zone.Hand;
        for (var index = 0; index < shields.Count; index++)
            shieldLives[index] = shields[index].Life;
        Life = 1 + shields.Sum(shield => shield.Life);
    }

    /// <summary>The deck. Everything else names a card by its index here.</summary>
    public ImmutableArray<Card> Cards { get; set; }

    public ImmutableArray<Shield> Shields { get; set; }

    public int Sp { get; set; }

    /// <summary>One for the leader, and the lives of the shields.</summary>
    public int Life { get; private set; }

    public ElementLevels Elements { get; set; }

    public int SpellsPlayed { get; set; }

    /// <summary>The opened card in the placing slot: a spell at work, or a unit that waits for its summon.</summary>
    public int? Slot { get; private set; }

    /// <summary>The placing that is chosen and not yet wholly shown.</summary>
    public Choice.Place? Placing { get; set; }

    /// <summary>The newest card is on top.</summary>
    public ImmutableStack<int> Cemetery { get; private set; } = [];

    /// <summary>Tiles with a unit, be it living or fallen.</summary>
    public Tiles Taken { get; private set; }

    public Tiles Living { get; private set; }

    public Tiles Fallen => new(Taken.Bits & ~Living.Bits);

    public Tiles Free => new(Tiles.All.Bits & ~Taken.Bits);

    public int HandCount => MemoryMarshal.AsBytes((ReadOnlySpan<Zone>)zones).Count((byte)Zone.Hand);

    public bool HasShield => Life > 1;

    /// <summary>HP is changed through <see cref="SetHp"/> alone.</summary>
    public ref Unit this[int tile] => ref board[tile - 1];

    public Side Copy() => (Side)MemberwiseClone();

    public Zone ZoneOf(int card) => zones[card];

    public bool IsInHand(int card) => card >= 0 && card < Cards.Length && zones[card] == Zone.Hand;

    public IEnumerable<int> CardsIn(Zone zone) => Enumerable.Range(0, Cards.Length).Where(card => zones[card] == zone);

    /// <summary>The first card of this base in the hand, from an index on.</summary>
    public int? FindInHand(int baseId, int from = 0)
    {
        for (var card = from; card < Cards.Length; card++)
        {
            if (zones[card] == Zone.Hand && Cards[card].BaseId == baseId)
                return card;
        }

        return null;
    }

    public int? FindTile(int card)
    {
        foreach (var tile in Taken)
        {
            if (this[tile].Index == card)
                return tile;
        }

        return null;
    }

    public int LifeOfShield(int index) => shieldLives[index];

    /// <summary>Takes one life.</summary>
    /// <returns>The shield that lost it; none if it was the leader's own.</returns>
    public int? LoseLife()
    {
        Life--;
        for (var index = 0; index < Shields.Length; index++)
        {
            if (shieldLives[index] == 0)
                continue;
            shieldLives[index]--;
            return index;
        }

        return null;
    }

    /// <summary>Puts all the life that the shields have left into one that tells nothing more.</summary>
    public void HideShields()
    {
        Shields = [new Shield(0, new Phrase("", ""), Life - 1, null)];
        shieldLives = default;
        shieldLives[0] = Math.Max(0, Life - 1);
    }

    /// <summary>Takes a card that is on no tile to another zone but the field.</summary>
    public void Send(int card, Zone zone)
    {
        Leave(card);
        zones[card] = zone;
        if (zone == Zone.Slot)
            Slot = card;
        else if (zone == Zone.Cemetery)
            Cemetery = Cemetery.Push(card);
    }

    /// <summary>Stands a card on a tile with its printed values.</summary>
    public void Summon(int card, int tile)
    {
        Leave(card);
        zones[card] = Zone.Field;
        Put(tile, new Unit(Cards[card], card));
    }

    public void Remove(int tile, Zone zone) => Send(Lift(tile).Index, zone);

    public void Move(int from, int to) => Put(to, Lift(from));

    public void SetHp(int tile, int hp)
    {
        ref var unit = ref this[tile];
        unit.Hp = Math.Clamp(hp, 0, unit.MaxHp);
        if (unit.Hp > 0)
            return;
        Living = Living.Without(tile);
        unit.IsRankedUp = false;
        unit.HasActed = false;
    }

    private void Put(int tile, Unit unit)
    {
        this[tile] = unit;
        Taken |= Tiles.Only(tile);
        Living |= Tiles.Only(tile);
    }

    private Unit Lift(int tile)
    {
        var unit = this[tile];
        this[tile] = default;
        Taken = Taken.Without(tile);
        Living = Living.Without(tile);
        return unit;
    }

    private void Leave(int card)
    {
        if (zones[card] == Zone.Slot)
            Slot = null;
        else if (zones[card] == Zone.Cemetery)
            Cemetery = [.. Cemetery.Where(other => other != card).Reverse()];
    }

    [InlineArray(Tiles.Last)]
    private struct Board
    {
        private Unit first;
    }

    [InlineArray(Deck.CardSlots)]
    private struct Zones
    {
        private Zone first;
    }

    [InlineArray(Deck.ShieldSlots)]
    private struct ShieldLives
    {
        private int first;
    }
}
