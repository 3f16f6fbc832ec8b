using Brannock.Utility;
using Engine;

namespace Brannock.Network.Http;

public delegate void RequestCompletedEventHandler(HttpRequestBase request);

/// <summary>One request of the game; a task can wait for it. The HTTP server moves it on, frame by frame.</summary>
public abstract class HttpRequestBase : IWait, ILoadable, IDisposable
{
    /// <summary>Raised once, before the server's modules and the caller's callback hear of the answer.</summary>
    public event RequestCompletedEventHandler? OnCompleted;

    public bool KeepWaiting => !IsDone;

    /// <summary>Null until the request is done.</summary>
    public abstract HttpResponseBase? Response { get; }

    public virtual RequestDataType DataType => RequestDataType.Raw;

    public abstract bool IsDone { get; }

    /// <summary>True once <see cref="Abort"/> was called; such a request is never done.</summary>
    public bool IsAborted { get; private set; }

    public virtual float Progress => 0;

    public abstract bool IsNetworkError { get; }

    public abstract bool IsHttpError { get; }

    public virtual void SetSession(string sessionId)
    {
    }

    /// <summary>Called once a frame; false in the frame in which the request has finished.</summary>
    public virtual bool Update() => !IsDone;

    public virtual void Abort() => IsAborted = !IsDone;

    public virtual void TriggerCompleteCallback()
    {
        var subscribers = OnCompleted;
        OnCompleted = null;
        subscribers?.Invoke(this);
    }

    /// <summary>Sends the request; further calls answer the same transfer.</summary>
    public abstract Engine.WebRequest Send();

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
