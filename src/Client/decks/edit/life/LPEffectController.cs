/*
 * Animates a change of the life total with pooled effects, one for each point. CreateEffect
 * fetches them at a starting place, then a play method sends them to the counter or off the
 * screen. Both go through Play, which keeps a single sequence and hands the effects back at its
 * end. The LPCounter must have been calculated without a view update before, or no difference is
 * left to step through.
 */
using System.Numerics;
using Brannock.ObjectPool;
using Brannock.Sound;
using Engine;

namespace Game.DeckEdit;

/// <summary>Lets life points fly one after another; each that lands moves the counter by one.</summary>
public sealed class LPEffectController : Component
{
    private const string Sound = "20119";
    private const float FlightSeconds = 0.3f;
    /// <summary>
    /// Take-offs are 0.3 + 0.4 = 0.7 seconds apart. A point counts 0.5 seconds after landing, so
    /// the first moves the counter at 0.8, when the second is already in flight.
    /// </summary>
    private const float PauseSeconds = 0.4f;

    /// <summary>Where lost points go: above the screen, in the world's units.</summary>
    private static readonly Vector3 away = new(2, 6, 0);

    [Fill]
    private DeckLPEffect LPEffectTemplate;

    private Sequence? sequence;

    public bool IsPlaying => sequence is { IsPlaying: true };

    public List<DeckLPEffect> CreateEffect(Transform transform, int count) =>
        [.. Enumerable.Range(0, count).Select(_ => ObjectPoolManager.Instance!.RequestObject<DeckLPEffect>(LPEffectTemplate).Initialize(transform))];

    public void PlayIncreaseEffect(List<DeckLPEffect> effects, LPCounter lpCounter, Action? callback) =>
        Play(effects, lpCounter, lpCounter.LPText.Transform.Position, () => Vector3.UnitY * Between(0.1f, 0.3f), callback);

    public void PlayDecreaseEffect(List<DeckLPEffect> effects, LPCounter lpCounter, Action? callback) =>
        Play(effects, lpCounter, away, () => Vector3.UnitX * Between(0.2f, 0.7f), callback);

    public void Kill(bool complete) => sequence?.Kill(complete);

    public void Complete() => sequence?.Complete();

    public void UpdateLPSteps(LPCounter lpCounter)
    {
        // A landed point counts through a timer that can outlast the sequence, so the step may
        // come after this component has gone.
        if (this.Exists())
            lpCounter.UpdateViewSteps();
    }

    private static float Between(float least, float most) => float.Lerp(least, most, Chance.Source.NextSingle());

    private void Play(List<DeckLPEffect> effects, LPCounter lpCounter, Vector3 goal, Func<Vector3> offset, Action? callback)
    {
        // The earlier run is ended first, because the field holds one sequence and its end
        // releases the earlier effects.
        Complete();
        sequence = new Sequence();
        foreach (var effect in effects)
        {
            // Drawn over everything, not only over the slot that it starts from.
            effect.SetParent(Transform);
            // The offset is drawn anew for each effect, so their paths differ. Step serves both
            // landing and kill; once DiffLP is 0, a further step changes nothing.
            sequence.ThenCall(() => SoundManager.Instance?.PlaySE(Sound)).Then(effect.GetTweener(goal, FlightSeconds, offset(), Step, Step)).ThenWait(PauseSeconds);
        }

        sequence.OwnedBy(this).OnEnd(() =>
        {
            effects.ForEach(effect => effect.Release());
            callback?.Invoke();
        });

        void Step() => UpdateLPSteps(lpCounter);
    }
}
