/*
 * Counts updates and plays the manager's current effect at a fixed place, reading EffectId anew
 * for each play.
 */
using System.Numerics;
using Brannock.Effect;
using Engine;

namespace Game.Battle;

/// <summary>Repeats the chosen effect at half its size for as long as it is shown.</summary>
public sealed class MiniEffectView : Component
{
    private const int FramesBetweenPlays = 61;
    private const float Scale = 0.5f;

    private static readonly Vector3 place = new(1.77f, 7.12f, -1.98f);

    [Fill]
    private Pellarind_EffectManager manager;

    private int frames;

    /// <summary>
    /// Starting from 0 makes the first update after showing play at once.
    /// </summary>
    protected override void OnEnabled() => frames = 0;

    protected override void OnUpdated()
    {
        // The count is compared before it rises, so plays fall on counts 0, 61 and 122.
        if (frames++ % FramesBetweenPlays == 0)
            EffectManager.Instance!.PlayEffect<SkillEffect>(new EffectTransform { Position = place, Scale = new Vector3(Scale) }, null, effect => effect?.AtParameterText(() => { }), SkillEffect.NameOf(manager.EffectId));
    }
}
