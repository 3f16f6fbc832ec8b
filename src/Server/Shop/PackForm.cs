using Server.Cards;

namespace Server.Shop;

/// <summary>One way to buy a pack.</summary>
/// <param name="Price">In crystals or tickets, for one pack or one box.</param>
internal sealed record PackForm(int Id, PackFormKind Kind, int Price)
{
    private const int PacksInBox = 10;

    /// <summary>The rarity of the very last card.</summary>
    public Rarity? Guarantee { get; init; }

    /// <summary>How many packs one of it holds.</summary>
    public int Packs => Kind == PackFormKind.Box ? PacksInBox : 1;
}
