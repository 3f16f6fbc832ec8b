namespace Game.Battle;

/// <summary>Where on a unit an effect plays.</summary>
public enum UnitEffectPosition
{
    Low = 0,
    Middle = 1,
    Text = 2,
}
