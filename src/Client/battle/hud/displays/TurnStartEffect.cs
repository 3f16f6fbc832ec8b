/*
 * Writes the turn as a bare number, so turn 3 reads "3".
 */
using Brannock.Effect;
using Engine;

namespace Game.Battle;

/// <summary>Announces a turn.</summary>
public sealed class TurnStartEffect : EffectUnitAnimator
{
    [Fill] private Label TextLabel;

    public void SetTurnText(int turn) => TextLabel.Text = $"{turn}";
}
