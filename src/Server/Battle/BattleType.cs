namespace Server.Battle;

/// <summary>The numbers are the contract's.</summary>
internal enum BattleType
{
    Story = 1,
    Tutorial = 2,
    Practice = 3,
    Checkrunar = 4,
    Free = 5,
    VersusPrivate = 11,
    VersusFree = 12,
    VersusRate = 13,
}
