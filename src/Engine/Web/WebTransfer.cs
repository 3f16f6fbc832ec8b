using System.Net;

namespace Engine;

/// <summary>Carries one request to its host and the reply back, off the main thread.</summary>
internal sealed class WebTransfer(HttpMethod method, string url, Dictionary<string, string> headers, byte[]? body, string? saveTo, SilenceWatch watch)
{
    private const int MostRedirects = 10;
    private const int LargestGuess = 1 << 26;

    private static readonly HttpClient client = new(new SocketsHttpHandler
    {
        ActivityHeadersPropagator = null,
        AllowAutoRedirect = false,
        AutomaticDecompression = DecompressionMethods.None,
        Proxy = new OuterProxy(),
        UseCookies = false,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    public float Progress { get; private set; }

    public async Task<WebReply> Run()
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || !url.StartsWith(address.Scheme, StringComparison.OrdinalIgnoreCase))
            return WebReply.Failed($"\"{url}\" is no address.");
        try
        {
            return address.IsFile ? await Read(address.LocalPath) : await Ask(address);
        }
        catch (OperationCanceledException)
        {
            return WebReply.Failed($"The host has been silent for {SilenceWatch.Limit.TotalSeconds} seconds.");
        }
    }

    /// <summary>Files are read from the program's own folders only, whatever an address from outside says.</summary>
    private async Task<WebReply> Read(string path)
    {
        if (!Files.IsOwn(path))
            return WebReply.Failed("The program does not read this file.");
        if (!File.Exists(path))
            return new WebReply { Status = (int)HttpStatusCode.NotFound, Error = $"There is no file {path}" };
        await using var file = File.OpenRead(path);
        return await Take(new WebReply { Status = (int)HttpStatusCode.OK }, file, file.Length);
    }

    private async Task<WebReply> Ask(Uri address)
    {
        using var response = await Send(address);
        var status = (int)response.StatusCode;
        var reply = new WebReply
        {
            Status = status,
            Error = status >= 400 ? $"{status} {response.ReasonPhrase}" : null,
            Headers = response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated)
                .ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase),
        };
        await using var source = await response.Content.ReadAsStreamAsync(watch.Token);
        return await Take(reply, source, response.Content.Headers.ContentLength);
    }

    /// <summary>Sends the request, and follows where the host sends us.</summary>
    private async Task<HttpResponseMessage> Send(Uri address)
    {
        var verb = method;
        var sent = new Dictionary<string, string>(headers, headers.Comparer);
        for (var redirects = 0; ; redirects++)
        {
            if (address.Scheme != Uri.UriSchemeHttps && !(address.Scheme == Uri.UriSchemeHttp && address.IsLoopback))
                throw new HttpRequestException($"{address.Scheme}://{address.Authority} is not safe to talk to.");
            var response = await client.SendAsync(Message(verb, address, sent), HttpCompletionOption.ResponseHeadersRead, watch.Token);
            watch.Heard();
            if (RedirectOf(response) is not { } target)
                return response;
            response.Dispose();
            if (redirects == MostRedirects)
                throw new HttpRequestException("The host sends us round in circles.");
            var next = new Uri(address, target);
            if (next.Authority != address.Authority)
            {
                sent.Remove("Cookie");
                sent.Remove("Authorization");
            }

            if (response.StatusCode == HttpStatusCode.SeeOther || (response.StatusCode < HttpStatusCode.SeeOther && verb == HttpMethod.Post))
                verb = HttpMethod.Get;
            address = next;
        }
    }

    private static Uri? RedirectOf(HttpResponseMessage response) => response.StatusCode switch
    {
        HttpStatusCode.MovedPermanently or HttpStatusCode.Found or HttpStatusCode.SeeOther => response.Headers.Location,
        HttpStatusCode.TemporaryRedirect or HttpStatusCode.PermanentRedirect => response.Headers.Location,
        _ => null,
    };

    private HttpRequestMessage Message(HttpMethod verb, Uri address, Dictionary<string, string> sent)
    {
        var message = new HttpRequestMessage(verb, address);
        if (body is not null && verb == method)
            message.Content = new UploadContent(body, watch.Heard);
        foreach (var (name, value) in sent)
        {
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        }

        return message;
    }

    /// <summary>Takes the body into memory or, when the host has agreed, into the wanted file.</summary>
    private async Task<WebReply> Take(WebReply reply, Stream source, long? length)
    {
        if (saveTo is not null && reply.Error is null)
        {
            using var file = new PendingFile(saveTo);
            await Copy(source, file.Stream, length);
            file.Keep();
            return reply;
        }

        using var memory = new MemoryStream((int)Math.Min(length ?? 0, LargestGuess));
        await Copy(source, memory, length);
        return reply with { Body = memory.Length == memory.Capacity ? memory.GetBuffer() : memory.ToArray() };
    }

    private async Task Copy(Stream source, Stream target, long? length)
    {
        var buffer = new byte[1 << 16];
        for (var done = 0L; await source.ReadAsync(buffer, watch.Token) is > 0 and var read;)
        {
            watch.Heard();
            await target.WriteAsync(buffer.AsMemory(0, read));
            done += read;
            if (length > 0)
                Progress = Math.Min(1, done / (float)length);
        }
    }
}
