using Server.Economy;

namespace Server.Home;

/// <summary>A reward that waits in the present box, or has waited there.</summary>
/// <param name="Id">Counts the presents of one player.</param>
internal sealed record Present(int Id, Reward Reward, Phrase Message, DateTime CreatedAt, DateTime? ExpiresAt)
{
    public DateTime? ReceivedAt { get; init; }
}
