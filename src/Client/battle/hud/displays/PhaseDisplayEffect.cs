using Brannock.Effect;

namespace Game.Battle;

/// <summary>Announces a part of a turn; which one, its template says.</summary>
public sealed class PhaseDisplayEffect : EffectUnitAnimator;
