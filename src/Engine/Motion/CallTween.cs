namespace Engine;

/// <summary>A moment in a sequence at which something is called.</summary>
internal sealed class CallTween : Tween
{
    public CallTween(Action action)
    {
        OnEnd(action);
    }

    internal override bool? IsTargetGone => null;

    private protected override double Length => 0;

    internal override bool? IsOf(object target) => null;

    private protected override void TakeStart()
    {
    }

    private protected override void Place(double time)
    {
    }
}
