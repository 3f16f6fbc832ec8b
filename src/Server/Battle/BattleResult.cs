namespace Server.Battle;

/// <summary>How a battle has ended for one seat. The numbers are the contract's.</summary>
internal enum BattleResult
{
    Win = 1,
    Lose = 2,
    Draw = 3,
}
