namespace Server.Battle;

/// <summary>Who the computer is in a scenario.</summary>
/// <param name="Plate">The number of the card whose figure is shown.</param>
/// <param name="Level">The player level that is shown; how well the computer plays stands in the set-up.</param>
/// <param name="Deck">A ready-made deck, in place of the set-up's hand, and of its shields unless it names some.</param>
internal sealed record Opponent(Phrase Name, int Plate, int Level = 1, string? Deck = null);
