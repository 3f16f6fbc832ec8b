using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Keeps web pages out: a browser on this machine reaches loopback too, but names the page's host or origin.</summary>
internal static class LocalGate
{
    public static async Task PassAsync(HttpContext context, RequestDelegate next)
    {
        var request = context.Request;
        var origin = request.Headers.Origin.ToString();
        if (request.Host.Host is not ("127.0.0.1" or "localhost") || (origin.Length > 0 && origin != $"{request.Scheme}://{request.Host}"))
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }

        try
        {
            await next(context);
        }
        catch (BadHttpRequestException error) when (!context.Response.HasStarted)
        {
            context.Response.StatusCode = error.StatusCode;
        }
    }
}
