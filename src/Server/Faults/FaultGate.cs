/*
 * Middleware that logs a request, looks up the fault for its path and plays it out. PassAsync
 * passes requests without a fault straight on; otherwise it waits out the delay and calls
 * SpoilAsync. There, some kinds answer without running the call, while the rest let RecordAsync
 * run it into memory and then send a changed, shortened or slowed copy. Waiting goes through
 * FaultSwitches, which counts the requests held back.
 */
using System.Text;
using Microsoft.AspNetCore.Http;
using Server.Api;

namespace Server.Faults;

/// <summary>Stands before everything else: notes each request and makes happen what is switched on for its path.</summary>
internal sealed class FaultGate(FaultSwitches faults, RequestLog? log, TimeProvider time)
{
    private const int SlowPieces = 20;

    public async Task PassAsync(HttpContext context, RequestDelegate next)
    {
        // Brings the path into the form that the switches use: "/api/home/index" becomes
        // "home/index", while "/content/x" only loses its slash.
        var path = context.Request.Path.Value!.TrimStart('/');
        if (path.StartsWith("api/", StringComparison.Ordinal))
            path = path["api/".Length..];
        // Comes before the fault is taken, so that requests which never get an answer are logged
        // too. Without a log the argument isn't evaluated and the body stays unread.
        log?.Add(new LoggedRequest(path, await ReadBodyAsync(context.Request)));

        // Taking a fault that is meant for one request uses it up, so this must happen only once
        // per request.
        if (faults.Take(path) is not { } fault)
        {
            await next(context);
            return;
        }

        try
        {
            if (fault.Delay > TimeSpan.Zero)
                await faults.HoldAsync(fault.Delay, context.RequestAborted);
            await SpoilAsync(fault, context, next);
        }
        catch (OperationCanceledException) when (context.RequestAborted.IsCancellationRequested)
        {
            // The game gave up waiting, as it should.
        }
    }

    private static async Task<string> ReadBodyAsync(HttpRequest request)
    {
        if (request.Method != HttpMethods.Post)
            return "";
        var body = new MemoryStream();
        await request.Body.CopyToAsync(body);
        // Reading has drained the request's stream, so the rewound copy takes its place for the
        // handlers that come later.
        body.Position = 0;
        request.Body = body;
        // The buffer can be longer than what was written to it, hence the explicit length.
        return Encoding.UTF8.GetString(body.GetBuffer(), 0, (int)body.Length);
    }

    private async Task SpoilAsync(Fault fault, HttpContext context, RequestDelegate next)
    {
        switch (fault.Kind)
        {
            case FaultKind.None:
                await next(context);
                return;
            case FaultKind.Status:
                context.Response.StatusCode = fault.Value;
                return;
            case FaultKind.Result:
                await Envelope.SendAsync(context, Envelope.Write(new Answer(null, fault.Value, fault.Message), time));
                return;
            case FaultKind.Unreadable:
                await context.Response.WriteAsync("<no reader understands this>");
                return;
            case FaultKind.Silent:
                // Ends only when the request is aborted; the cancellation this throws is caught in
                // PassAsync.
                await faults.HoldAsync(Timeout.InfiniteTimeSpan, context.RequestAborted);
                return;
            case FaultKind.Cut when context.WebSockets.IsWebSocketRequest:
                context.Abort();
                return;
        }

        // From here on the call is carried out in full, with all its effects, and only its answer
        // suffers. A Cut that is no WebSocket request gets here as well.
        var answer = await RecordAsync(context, next);
        if (fault.Kind == FaultKind.Damaged && answer.Length > 0)
            answer[answer.Length / 2] ^= 0xFF;
        else if (fault.Kind is FaultKind.UnknownKeys or FaultKind.WrongTypes)
            answer = StrangeJson.Of(answer, fault.Kind);
        // Of 100 bytes, Cut and Short both send 50, but Cut announces 100, so the reader notices
        // the loss, while Short announces 50 and looks complete.
        var length = fault.Kind is FaultKind.Cut or FaultKind.Short ? answer.Length / 2 : answer.Length;
        context.Response.ContentLength = fault.Kind == FaultKind.Short ? length : answer.Length;
        if (fault.Kind == FaultKind.Slow)
        {
            await TrickleAsync(answer, fault, context);
            return;
        }

        await context.Response.Body.WriteAsync(answer.AsMemory(0, length), context.RequestAborted);
        if (fault.Kind != FaultKind.Cut)
            return;
        // Pushes the first half out before the connection is broken.
        await context.Response.Body.FlushAsync(context.RequestAborted);
        context.Abort();
    }

    private static async Task<byte[]> RecordAsync(HttpContext context, RequestDelegate next)
    {
        var wire = context.Response.Body;
        var record = new MemoryStream();
        context.Response.Body = record;
        try
        {
            await next(context);
        }
        finally
        {
            // Restored even when the call throws, so that whatever answers afterwards writes to
            // the real stream.
            context.Response.Body = wire;
        }

        return record.ToArray();
    }

    private async Task TrickleAsync(byte[] answer, Fault fault, HttpContext context)
    {
        // The added 1 keeps the size above zero, which Chunk demands, and the pieces at 20 or
        // fewer: 1000 bytes make 19 pieces of 51 and one of 31. An answer under 20 bytes has fewer
        // pieces and so takes less than the full time.
        var size = answer.Length / SlowPieces + 1;
        foreach (var piece in answer.Chunk(size))
        {
            await faults.HoldAsync(TimeSpan.FromMilliseconds(fault.Value) / SlowPieces, context.RequestAborted);
            await context.Response.Body.WriteAsync(piece, context.RequestAborted);
            await context.Response.Body.FlushAsync(context.RequestAborted);
        }
    }
}
