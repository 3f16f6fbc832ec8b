namespace Engine;

public static class DisposableExtensions
{
    /// <summary>Ends a subscription, or whatever can be disposed of, together with a component; at once when that is gone already.</summary>
    public static T AddTo<T>(this T subscription, Component owner)
        where T : IDisposable
    {
        owner.EndWith(subscription);
        return subscription;
    }
}
