using Engine;

namespace Game.Battle;

/// <summary>Marks the effect preview's place for idle effects. It does nothing: the effect manager pools them.</summary>
public sealed class Pellarind_EffectPool : Component;
