namespace Game.Battle;

/// <summary>The value that the cards of a window show.</summary>
public enum CardDisplayParameterType
{
    Lv = 0,
    Hp = 1,
    Atk = 2,
    Def = 3,
    Agi = 4,
    Rng = 5,
    Max = 6,
}
