using Content.Pictures;

namespace Content.Master;

/// <summary>One of the forms in which a card or shield can be owned. All have the picture of the first.</summary>
/// <param name="Id">The master id.</param>
internal sealed record Printing(int Id, bool IsHologram, bool IsBeginner)
{
    public static IReadOnlyList<Printing> Of(int baseId, Rarity rarity, bool hasBeginner)
    {
        var printings = new List<Printing> { new(baseId * 10, false, false) };
        if (rarity >= Rarity.R)
            printings.Add(new Printing(baseId * 10 + 1, true, false));
        if (hasBeginner)
            printings.Add(new Printing(baseId * 10 + 2, false, true));
        return printings;
    }
}
