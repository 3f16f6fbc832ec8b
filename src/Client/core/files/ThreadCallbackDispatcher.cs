using Engine;

namespace Brannock.Utility;

/// <summary>Brings the outcome of work on other threads back to the main thread, in the next frame.</summary>
public static class ThreadCallbackDispatcher
{
    private static Arrivals? arrivals;

    /// <summary>To be called on the main thread before any other thread has something to bring.</summary>
    public static void InitializeIfNeeded() => arrivals = Stage.Current.Service<Arrivals>();

    public static void Add<T>(Action<T>? callback, T parameter)
    {
        if (arrivals is null)
            Log.Error("[ThreadCallbackDispatcher]: ThreadCallbackDispatcher:Add()を呼び出す前に、ThreadCallbackDispatcher:Initialize()を呼出してください");
        else if (callback is not null)
            arrivals.Post(() => callback(parameter));
    }
}
