namespace Server.Battle.Scripts;

/// <summary>When a skill works. The numbers are the contract's.</summary>
internal enum SkillType
{
    /// <summary>In the placing slot, as its card is opened.</summary>
    Open = 1,

    /// <summary>At the start of every battle phase.</summary>
    Start = 2,

    /// <summary>Once, in the unit's first battle phase after its summon or revival.</summary>
    Auto = 3,

    /// <summary>As the unit's action. Only these cost SP.</summary>
    Action = 4,

    /// <summary>As the shield breaks.</summary>
    Break = 5,

    /// <summary>After the unit has survived an enemy's action.</summary>
    Counter = 6,

    /// <summary>As the unit falls.</summary>
    Close = 7,
}
