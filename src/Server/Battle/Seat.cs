namespace Server.Battle;

/// <summary>A player's place in a battle.</summary>
/// <param name="Number">The player's number in this battle; below 0 for the computer.</param>
/// <param name="PlayerId">The account; 0 for a guest.</param>
/// <param name="OpenId">Empty for the computer.</param>
/// <param name="Name">Is shown to the others.</param>
internal sealed record Seat(int Number, int PlayerId, string OpenId, string Name)
{
    public bool IsComputer => Number < 0;
}
