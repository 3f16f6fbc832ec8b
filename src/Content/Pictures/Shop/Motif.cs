using Content.Pictures.Cards;

namespace Content.Pictures.Shop;

/// <summary>What the pictures of one offer show.</summary>
/// <param name="Name">As the server's catalogue calls it.</param>
/// <param name="Seed">Settles colours and shapes.</param>
/// <param name="Element">Chooses the land.</param>
/// <param name="Figures">The one in the middle stands for the offer.</param>
/// <param name="Title">Its name.</param>
/// <param name="Kind">What it is.</param>
internal sealed record Motif(string Name, int Seed, Element Element, string[] Figures, Phrase Title, Phrase Kind)
{
    public Subject Hero => new(Seed + Figures[1].Length, Figures[1], Element, Rarity.LR);
}
