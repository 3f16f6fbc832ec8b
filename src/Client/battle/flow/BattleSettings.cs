using Engine;

namespace Game.Battle;

/// <summary>The numbers of a battle that its scene may change.</summary>
public sealed class BattleSettings : SingletonComponent<BattleSettings>
{
    [Fill] public int AreaSquareSize = 9;
    [Fill] public int NumShields = 5;
    [Fill] public int LimitSecPlacing = 60;

    /// <summary>Seconds to pick the targets of a skill.</summary>
    [Fill] public int LimitSecUnitSelect = 30;
    [Fill] public int LimitSecSkillSelect = 20;

    /// <summary>So long the server waits for a player who has lost the connection.</summary>
    [Fill] public int LimitSecReturn = 90;

    /// <summary>Emotes allowed in a turn.</summary>
    [Fill] public int EmoteUsedCount = 3;
}
