namespace Game.Battle;

/// <summary>The moments of an effect that its animation reports.</summary>
public enum EffectEventType
{
    /// <summary>The effect strikes: the skill's values are applied and shown.</summary>
    PlayParameterText = 0,
    PlaySe = 1,
    PlaySeByName = 2,
}
