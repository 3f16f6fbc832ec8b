using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Server.State;

namespace Server;

/// <summary>
/// Keeps oversized requests out, and strangers. Web pages that a browser shows reach loopback too, but name their own host or origin.
/// Other users of this machine do not know the secret with which all addresses of a closed server begin.
/// </summary>
/// <param name="isOpen">Whether every user of this machine may come in.</param>
internal sealed class LocalGate(bool isOpen)
{
    /// <summary>The one place that is open to all: these pages are for a browser, whose command line every user can read. They tell nothing of the player.</summary>
    public const string Site = "/official";

    private const int LongestBody = 1 << 18;

    /// <summary>What the path of each address begins with.</summary>
    public string Entrance { get; } = isOpen ? "/" : $"/{Secrets.Make()}/";

    /// <summary>Where whoever has made this request reaches the server, without a slash at the end.</summary>
    public static string AddressFor(HttpContext context, string scheme = "http") => $"{scheme}://127.0.0.1:{context.Connection.LocalPort}{context.Request.PathBase}";

    /// <summary>The same for <see cref="Site"/>.</summary>
    public static string SiteFor(HttpContext context) => $"http://127.0.0.1:{context.Connection.LocalPort}{Site}";

    public async Task PassAsync(HttpContext context, RequestDelegate next)
    {
        var request = context.Request;
        var origin = request.Headers.Origin.ToString();
        if (request.Host.Host is not ("127.0.0.1" or "localhost") || (origin.Length > 0 && origin != $"{request.Scheme}://{request.Host}") || !Admits(request))
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }

        // Refused by its header, a body is still read and thrown away, so that its sender gets to see the answer.
        if (request.ContentLength > LongestBody)
        {
            context.Response.StatusCode = StatusCodes.Status413PayloadTooLarge;
            return;
        }

        context.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = LongestBody;
        try
        {
            await next(context);
        }
        catch (BadHttpRequestException error) when (!context.Response.HasStarted)
        {
            context.Response.StatusCode = error.StatusCode;
        }
    }

    /// <summary>Takes the secret off the path, which is then the same on every server.</summary>
    private bool Admits(HttpRequest request)
    {
        if (isOpen || request.Path.StartsWithSegments(Site))
            return true;
        var path = request.Path.Value!;
        if (path.Length < Entrance.Length || !CryptographicOperations.FixedTimeEquals(MemoryMarshal.AsBytes(path.AsSpan(0, Entrance.Length)), MemoryMarshal.AsBytes(Entrance.AsSpan())))
            return false;
        // A string alone would be decoded once more.
        request.PathBase = new PathString(Entrance[..^1]);
        request.Path = new PathString(path[(Entrance.Length - 1)..]);
        return true;
    }
}
