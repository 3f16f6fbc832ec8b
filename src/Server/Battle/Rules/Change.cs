namespace Server.Battle.Rules;

/// <summary>What a clause has done to one target.</summary>
/// <param name="Card">The index of the unit's or hand card; for a strike that of the shield, for a raised element the element. None for the leader.</param>
/// <param name="Tile">Where the unit stood, or where it has come to stand if it was on none.</param>
/// <param name="Amount">By how much a value has changed; for a move, the new tile.</param>
internal readonly record struct Change(int? Card, int Tile = 0, int Amount = 0);
