using Server.Economy;

namespace Server.Shop;

/// <summary>An item that is sold by the piece.</summary>
/// <param name="Picture">The name of its picture in the shop's bundle.</param>
internal sealed record ItemOffer(int Id, string Picture, Reward Piece, int Crystals)
{
    public bool IsForPaidCrystals { get; init; }
}
