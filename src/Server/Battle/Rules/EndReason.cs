namespace Server.Battle.Rules;

/// <summary>The numbers are the contract's.</summary>
internal enum EndReason
{
    LeaderBroken = 0,
    GivenUp = 1,

    /// <summary>The turn limit, or a player who stayed away.</summary>
    TimeUp = 2,
}
