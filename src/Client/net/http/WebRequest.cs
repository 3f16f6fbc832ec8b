using Engine;

namespace Brannock.Network.Http;

/// <summary>What a caller of <see cref="NetworkManager"/> holds of a request: it can be waited for, asked and aborted.</summary>
public sealed class WebRequest(HttpRequestBase? request, Routine? completion) : IWait, IDisposable
{
    /// <summary>Also true when no request could be made.</summary>
    public bool IsDone => request is null or { IsDone: true };

    public bool IsAnyError => request is null or { IsHttpError: true } or { IsNetworkError: true };

    /// <summary>Null until the request is done.</summary>
    public HttpResponseBase? Response => IsDone ? request?.Response : null;

    public bool KeepWaiting => !IsDone;

    /// <summary>Ends the request; the completion callback will not run.</summary>
    public void Abort()
    {
        request?.Abort();
        completion?.Stop();
    }

    public void Dispose()
    {
        if (!IsDone)
            Abort();
    }
}
