namespace Game.Battle;

/// <summary>The lasting states that a unit shows by an icon.</summary>
public enum UnitStatusEffectType
{
    RankedUp = 0,
    InvalidSkill = 1,
    InvalidAttack = 2,
    Awake = 3,
    TypeMax = 4,
    None = 5,
}
