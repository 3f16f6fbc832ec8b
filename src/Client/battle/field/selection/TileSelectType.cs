namespace Game.Battle;

/// <summary>What tiles are being chosen for.</summary>
public enum TileSelectType
{
    None = 0,
    SkillTarget = 1,
    Revive = 2,
}
