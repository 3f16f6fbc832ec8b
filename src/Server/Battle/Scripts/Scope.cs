namespace Server.Battle.Scripts;

/// <summary>Which of a side's units or cards a clause means.</summary>
internal enum Scope
{
    /// <summary>A leader is only one.</summary>
    None = -1,
    Itself = 0,
    ChosenInReach = 1,
    ChosenAnywhere = 2,
    FirstRow = 3,
    AtRandom = 5,
    Attacker = 6,
    Beside = 7,
    NewestInCemetery = 8,
    All = 9,
}
