/*
 * Ends an effect once the stage clock reaches a time fixed at each play.
 */
using Engine;

namespace Brannock.Effect;

/// <summary>An effect that lasts for a given time.</summary>
public class EffectUnitTimer : EffectUnitBase
{
    /// <summary>
    /// Infinity keeps it from counting as ended before its first play.
    /// </summary>
    private double endTime = double.PositiveInfinity;

    [Fill]
    private float endTimeSeconds = 2;

    public override bool IsEffectEnd => Stage.Current.Clock.Time >= endTime;

    public override void Play()
    {
        base.Play();
        endTime = Stage.Current.Clock.Time + endTimeSeconds;
    }
}
