using Engine;

namespace Game.Battle;

/// <summary>Marks the effect preview's place for running effects. It does nothing: the units play their own.</summary>
public sealed class Pellarind_EffectPlayer : Component;
