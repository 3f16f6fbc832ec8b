namespace Brannock.Effect;

/// <summary>An effect with the name by which it is played.</summary>
public sealed class EffectData(EffectUnitBase effect, EffectCategory category)
{
    public EffectUnitBase Effect { get; } = effect;

    public EffectCategory Category { get; } = category;

    public string Name { get; } = EffectManager.GetEffectName(category, effect.Name);
}
