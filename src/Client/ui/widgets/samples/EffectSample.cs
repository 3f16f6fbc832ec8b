using System.Collections;
using System.Numerics;
using Engine;

namespace Brannock.Effect;

/// <summary>Plays an effect over and over, so that it can be looked at.</summary>
public sealed class EffectSample : Component
{
    /// <summary>How long an effect without an end of its own lasts, in seconds.</summary>
    private const float LongestPlay = 3;

    [Fill]
    private EffectUnitBase effect;

    /// <summary>The seconds before each play.</summary>
    [Fill]
    private float pause = 0.6f;

    protected override void OnStarted() => StartTask(PlaySteps());

    private IEnumerator PlaySteps()
    {
        while (true)
        {
            yield return Wait.Seconds(pause);
            var isOver = false;
            EffectUnitBase? played = null;
            var place = new EffectTransform
            {
                Parent = EffectManager.Root,
                Position = Transform.ToWorld(new Vector3(Transform.Rect.Center, 0)) - Vector3.UnitZ,
                layerName = SceneObject.Layer,
            };
            EffectManager.Instance?.PlayEffect(place, () => isOver = true, unit => played = unit, effect);
            var end = Stage.Current.Clock.Time + LongestPlay;
            yield return Wait.Until(() => isOver || Stage.Current.Clock.Time > end);
            (played as EffectUnitFlag)?.End();
        }
    }
}
