namespace Server.Battle.Rules;

/// <summary>Why an opened card goes straight to the cemetery. The numbers are the contract's.</summary>
internal enum Batting
{
    None = 0,

    /// <summary>Both sides have set the same card.</summary>
    Plain = 1,

    /// <summary>A legendary card can be in play only once.</summary>
    Named = 2,
}
