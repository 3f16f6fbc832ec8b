namespace Server.Battle.Rules;

/// <summary>What a side begins with. Cards and shields are given by master id, or by their number in the lists.</summary>
internal sealed record SideSetup
{
    /// <summary>
    /// The hand. Its cards have the indexes from 0; those of the field, the slot and the cemetery follow in this order.
    /// A full deck gives up its last cards for the units of the field.
    /// </summary>
    public IReadOnlyList<int> Cards { get; init; } = [];

    public IReadOnlyList<int> Shields { get; init; } = [];

    /// <summary>Less than the shields give breaks them from the first on.</summary>
    public int? Life { get; init; }

    public int Sp { get; init; } = RuleNumbers.Standard.FirstSp;

    public ElementLevels Elements { get; init; }

    public IReadOnlyList<UnitSetup> Field { get; init; } = [];

    /// <summary>The unit that waits in the slot.</summary>
    public int? Waiting { get; init; }

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<int> Cemetery { get; init; } = [];

    /// <summary>How well the computer plays this side; none where a person does.</summary>
    public int? ComputerLevel { get; init; }

    /// <summary>The computer's first choices. It takes over by its level when they are used up, and for any that is not legal.</summary>
    public IReadOnlyList<Choice> FixedChoices { get; init; } = [];

    public Side Build(Catalogue catalogue)
    {
        int[] waiting = Waiting is { } card ? [card] : [];
        int[] hand = [.. Cards.Take(Server.Cards.Deck.CardSlots - Field.Count)];
        int[] deck = [.. hand, .. Field.Select(unit => unit.Card), .. waiting, .. Cemetery];
        var side = new Side(Array.ConvertAll(deck, catalogue.Card), [.. Shields.Select(catalogue.Shield)]) { Sp = Sp, Elements = Elements };
        while (side.Life > Life)
            side.LoseLife();

        var index = hand.Length;
        foreach (var unit in Field)
            unit.Stand(side, index++);
        if (Waiting is not null)
            side.Send(index++, Zone.Slot);
        while (index < deck.Length)
            side.Send(index++, Zone.Cemetery);
        return side;
    }
}
