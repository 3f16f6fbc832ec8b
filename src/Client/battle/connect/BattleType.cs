/// <summary>The way by which a battle was reached.</summary>
public enum BattleType
{
    Story = 1,
    Tutorial = 2,
    Practice = 3,

    /// <summary>A puzzle.</summary>
    Checkrunar = 4,

    /// <summary>Against the computer, at a chosen level.</summary>
    Free = 5,
    VersusPrivate = 11,
    VersusFree = 12,
    VersusRate = 13,
    None = 99,
}
