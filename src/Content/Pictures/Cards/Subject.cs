namespace Content.Pictures.Cards;

/// <summary>What a picture shows.</summary>
/// <param name="Id">Settles all that is left to chance, so that a card always looks the same.</param>
/// <param name="Figure">The file of the figure.</param>
internal sealed record Subject(int Id, string Figure, Element Element, Rarity Rarity);
