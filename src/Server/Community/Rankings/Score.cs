namespace Server.Community;

/// <summary>A place in a term of a ranking, from 1.</summary>
/// <param name="Entrant">The id of a player or a guild.</param>
internal sealed record Score(int Place, int Entrant, int Points);
