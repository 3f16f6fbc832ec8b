using Server.Economy;
using Server.State;

namespace Server.Home;

/// <summary>A task and what it brings.</summary>
/// <param name="Measure">How far a deed moves it.</param>
internal sealed record Mission(int Id, Phrase Text, int Goal, Func<Deed, int> Measure, params Reward[] Rewards)
{
    /// <summary>The mission that has to be completed before this one is listed. Deeds count for both meanwhile.</summary>
    public int? After { get; init; }
}
