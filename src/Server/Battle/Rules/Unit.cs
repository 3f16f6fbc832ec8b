namespace Server.Battle.Rules;

/// <summary>A card on a tile, with the values that it has there. The default is an empty tile.</summary>
internal record struct Unit
{
    // Fields, so that an effect can change any of them by reference.
    public int MaxHp;
    public int At;
    public int Df;
    public int Agi;
    public int Range;

    public Unit(Card card, int index)
    {
        Card = card;
        Index = index;
        (Hp, At, Df, Agi, Range) = card.Values;
        MaxHp = Hp;
        IsNew = true;
    }

    public Card Card { get; }

    /// <summary>The card's place in its deck.</summary>
    public int Index { get; }

    public int Hp { get; set; }

    public bool IsRankedUp { get; set; }

    public bool HasActed { get; set; }

    /// <summary>It has seen no battle phase begin since its summon or revival.</summary>
    public bool IsNew { get; set; }

    /// <summary>It lay fallen at the placing and was not revived.</summary>
    public bool IsAbandoned { get; set; }

    public void RankUp()
    {
        var gain = Card.RankUpGain;
        Hp += gain.Hp;
        MaxHp += gain.Hp;
        At += gain.At;
        Df += gain.Df;
        Agi = Math.Min(Agi + gain.Agi, RuleNumbers.Standard.HighestAgi);
        Range = Math.Min(Range + gain.Range, RuleNumbers.Standard.HighestRange);
        IsRankedUp = true;
    }
}
