using Server.Cards;

namespace Server.Shop;

/// <summary>Known cards and shields on sale: a deck or a fixed pack.</summary>
/// <param name="Picture">The name of its pictures.</param>
/// <param name="Limit">How many a player may buy in all.</param>
/// <param name="Cards">A master id for each copy.</param>
/// <param name="Shields">Likewise.</param>
internal sealed record SetOffer(int Id, string Picture, Phrase Name, Phrase Description, int Crystals, int Limit, int[] Cards, int[] Shields)
{
    public bool IsForPaidCrystals { get; init; }

    public List<IPrinting> Contents(MasterTables tables) => [.. Cards.Select(id => tables.Cards[id]), .. Shields.Select(id => tables.Shields[id])];
}
