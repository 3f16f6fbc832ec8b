/*
 * Turns a time since the start into a value and hands it to the setter. The base class calls
 * TakeStart once, before the first Place, and later loops reuse that start.
 */
namespace Engine;

/// <summary>Moves one value of one target.</summary>
internal sealed class ValueTween<TTarget, T>(TTarget target, Func<TTarget, T> get, Action<TTarget, T> set, T end, double seconds, Func<T, T, float, T> mix) : Tween
    where TTarget : class
    where T : struct
{
    private T start;

    internal override bool? IsTargetGone => target switch
    {
        EngineObject thing => thing.IsDestroyed,
        Transform transform => transform.SceneObject.IsDestroyed,
        _ => false,
    };

    private protected override double Length => seconds;

    internal override bool? IsOf(object wanted) => ReferenceEquals(target, wanted) || (wanted is SceneObject && ReferenceEquals(wanted, target switch
    {
        Component component => component.SceneObject,
        Transform transform => transform.SceneObject,
        _ => null,
    }));

    private protected override void TakeStart() => start = get(target);

    private protected override void Place(double time)
    {
        var (pass, passed) = Split(time);
        // A pass of 0 seconds takes the full share, which also avoids dividing by zero.
        var share = seconds > 0 ? (float)Math.Min(1, passed / seconds) : 1;
        // Odd passes run back: with passes of 2 seconds, 2.5 seconds is pass 1 at 0.5, so share
        // 0.25 becomes 0.75.
        if (TurnsBack && pass % 2 == 1)
            share = 1 - share;
        var value = mix(start, end, Easing.At(Ease, share));
        set(target, IsSnapped && Mix<T>.Whole is { } whole ? whole(value) : value);
    }
}
