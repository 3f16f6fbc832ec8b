namespace Server.Battle.Rules;

/// <summary>Two cards that speak to each other once, as a battle phase begins.</summary>
/// <param name="Id">The row of the dialogue table.</param>
/// <param name="Turn">When they speak, wherever in the decks they are; without one they speak when both stand on the field.</param>
internal sealed record Dialogue(int Id, int FirstBaseId, int SecondBaseId, int? Turn = null);
