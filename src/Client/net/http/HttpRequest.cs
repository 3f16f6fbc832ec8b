/*
 * Wraps one engine transfer as a request that is polled until it ends. Update builds the response
 * on the first call that finds the transfer ended, then raises the completion event. Done means
 * that this response exists, so both error flags read false before then. A session has to be set
 * before Send, because its cookie travels as a request header.
 */
using Requests.Http;

namespace Brannock.Network.Http;

/// <summary>Carries a prepared request of the engine.</summary>
public sealed class HttpRequest(Engine.WebRequest request, RequestDataType dataType, LogBase? requestLog, ApiErrorHandler? errorHandler) : HttpRequestBase
{
    private HttpResponseBase? response;

    public override HttpResponseBase? Response => response;

    public override RequestDataType DataType => dataType;

    public override bool IsDone => response is not null;

    public override float Progress => IsDone ? 1 : request.Progress;

    public override bool IsNetworkError => IsDone && request.IsNetworkError;

    public override bool IsHttpError => IsDone && request.IsHttpError;

    /// <summary>Whether the request carries the session's cookie.</summary>
    public bool IsSession { get; private set; }

    /// <summary>The server's logger, when the settings ask for the answer to be logged.</summary>
    public LogBase? RequestLog => requestLog;

    public string Url => request.Url;

    public override void SetSession(string sessionId)
    {
        IsSession = true;
        request.SetHeader("Cookie", $"SESSIONID={sessionId}");
    }

    public override Engine.WebRequest Send()
    {
        request.Send();
        return request;
    }

    public override bool Update()
    {
        if (!request.IsDone)
            return true;
        // Assigned before the callback, so that subscribers already find the request done and its
        // response readable.
        response = new HttpResponse(request, dataType, errorHandler);
        TriggerCompleteCallback();
        return false;
    }

    public override void Abort()
    {
        base.Abort();
        request.Abort();
    }

    public override void Dispose()
    {
        // Stops a transfer still under way; a finished request keeps IsAborted false.
        Abort();
        request.Dispose();
        base.Dispose();
    }
}
