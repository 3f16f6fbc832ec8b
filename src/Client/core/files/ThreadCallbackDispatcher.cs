using Engine;

namespace Brannock.Utility;

/// <summary>Brings the outcome of work on other threads back to the main thread, in the next frame.</summary>
public static class ThreadCallbackDispatcher
{
    private static Arrivals? arrivals;

    private interface ICallbackInfo
    {
        void Execute();
    }

    /// <summary>To be called on the main thread before any other thread has something to bring.</summary>
    public static void InitializeIfNeeded() => arrivals = Stage.Current.Service<Arrivals>();

    public static void Add<T>(Action<T>? callback, T parameter)
    {
        if (arrivals is null)
            Log.Error("[ThreadCallbackDispatcher]: ThreadCallbackDispatcher:Add()を呼び出す前に、ThreadCallbackDispatcher:Initialize()を呼出してください");
        else if (callback is not null)
            arrivals.Post(new CallbackInfo<T>(callback, parameter).Execute);
    }

    private sealed class CallbackInfo<T>(Action<T> callback, T parameter) : ICallbackInfo
    {
        public void Execute() => callback(parameter);
    }
}
