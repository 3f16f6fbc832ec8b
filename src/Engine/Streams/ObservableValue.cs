using R3;

namespace Engine;

/// <summary>
/// A value that others follow. A new subscriber gets the present value at once, then real changes only, inside the call that makes them
/// and in the order of subscription. When a subscriber sets it anew, all get the newest value, each once; what lies between is skipped.
/// </summary>
public class ObservableValue<T>(T value) : ReadOnlyValue<T>
{
    private readonly EqualityComparer<T> comparer = EqualityComparer<T>.Default;
    private readonly SafeList<Subscription> subscriptions = [];
    private T value = value;
    private bool isDelivering;

    public new T Value
    {
        get => value;
        set
        {
            if (comparer.Equals(this.value, value))
                return;
            this.value = value;
            if (!isDelivering)
                Deliver();
        }
    }

    protected override T Current => value;

    public override string ToString() => value?.ToString() ?? "";

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        var subscription = new Subscription(this, observer, value);
        subscriptions.Add(subscription);
        var isOutermost = !isDelivering;
        isDelivering = true;
        observer.OnNext(value);
        if (isOutermost)
            Deliver();
        return subscription;
    }

    private void Deliver()
    {
        isDelivering = true;
        while (!DeliverAll())
        {
        }

        isDelivering = false;
    }

    /// <summary>Tells all who do not know the present value; false when one of them has set another.</summary>
    private bool DeliverAll()
    {
        var delivered = value;
        foreach (var subscription in subscriptions)
        {
            if (comparer.Equals(subscription.Last, delivered))
                continue;
            subscription.Last = delivered;
            subscription.Observer.OnNext(delivered);
            if (!comparer.Equals(value, delivered))
                return false;
        }

        return true;
    }

    private sealed class Subscription(ObservableValue<T> source, Observer<T> observer, T last) : IDisposable
    {
        public Observer<T> Observer { get; } = observer;

        public T Last { get; set; } = last;

        public void Dispose() => source.subscriptions.Remove(this);
    }
}
