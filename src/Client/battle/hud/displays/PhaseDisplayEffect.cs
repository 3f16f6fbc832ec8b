using Brannock.Effect;
using Engine;

namespace Game.Battle;

/// <summary>Announces a part of a turn; which one, its template says.</summary>
public sealed class PhaseDisplayEffect : EffectUnitAnimator
{
    [Fill] private Label words;

    public string Title => words.Text;
}
