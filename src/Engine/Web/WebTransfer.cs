/*
 * Runs one request to its end and returns the outcome as a reply. Run picks a file or a host by
 * the address, and both ways hand their stream to Take, which lets Copy move the bytes. They share
 * one cancellation source, whose deadline is pushed back as data arrives. Errors other than
 * cancellation leave Run as exceptions, which WebRequest turns into failed replies.
 */
using System.Net;

namespace Engine;

/// <summary>Carries one request to its host and the reply back, off the main thread.</summary>
internal sealed class WebTransfer(HttpMethod method, string url, Dictionary<string, string> headers, byte[]? body, string? saveTo)
{
    /// <summary>How long the host may say nothing, from connecting to the last byte.</summary>
    private static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Redirects are not followed, so a 302 comes back as an error reply and no host is reached
    /// that Ask has not checked.
    /// </summary>
    private static readonly HttpClient client = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        UseCookies = false,
        UseProxy = false,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>
    /// Has no deadline until Run sets one, and is also what Cancel triggers.
    /// </summary>
    private readonly CancellationTokenSource end = new(Timeout.InfiniteTimeSpan, Stage.Current.Clock.Provider);

    /// <summary>
    /// Stays 0 while the length is unknown.
    /// </summary>
    public float Progress { get; private set; }

    public void Cancel() => end.CancelAsync();

    public async Task<WebReply> Run()
    {
        // A bare path such as /data/a.txt can parse as a file address; it is refused because the
        // text does not start with "file".
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || !url.StartsWith(address.Scheme, StringComparison.OrdinalIgnoreCase))
            return WebReply.Failed($"\"{url}\" is no address.");
        end.CancelAfter(longestSilence);
        try
        {
            return address.IsFile ? await Read(address.LocalPath) : await Ask(address);
        }
        catch (OperationCanceledException)
        {
            // Cancel ends here too, but Abort has set its own reply by then, and the first one
            // counts.
            return WebReply.Failed($"The host has been silent for {longestSilence.TotalSeconds} seconds.");
        }
        finally
        {
            end.CancelAfter(Timeout.InfiniteTimeSpan);
        }
    }

    /// <summary>Files are read from the program's own folders only, whatever an address from outside says.</summary>
    private async Task<WebReply> Read(string path)
    {
        if (!Files.IsOwn(path))
            return WebReply.Failed("The program does not read this file.");
        // Answers like a host, with 404, so that IsHttpError holds and IsNetworkError does not.
        if (!File.Exists(path))
            return new WebReply { Status = (int)HttpStatusCode.NotFound, Error = $"There is no file {path}" };
        await using var file = File.OpenRead(path);
        return await Take(new WebReply { Status = (int)HttpStatusCode.OK }, file, file.Length);
    }

    private async Task<WebReply> Ask(Uri address)
    {
        if (address.Scheme != Uri.UriSchemeHttps && !(address.Scheme == Uri.UriSchemeHttp && address.IsLoopback))
            return WebReply.Failed($"{address.Scheme}://{address.Authority} is not safe to talk to.");
        using var request = new HttpRequestMessage(method, address) { Content = body is null ? null : new ByteArrayContent(body) };
        foreach (var (name, value) in headers)
        {
            // Headers that belong to the body, such as Content-Type, are refused here and go to
            // the content; without a body they are dropped.
            if (!request.Headers.TryAddWithoutValidation(name, value))
                request.Content?.Headers.TryAddWithoutValidation(name, value);
        }

        // Returns once the headers are in, so that Copy can renew the deadline with each piece of
        // the body.
        using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, end.Token);
        end.CancelAfter(longestSilence);
        var status = (int)response.StatusCode;
        var reply = new WebReply
        {
            Status = status,
            Error = response.IsSuccessStatusCode ? null : $"{status} {response.ReasonPhrase}",
            Headers = response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated)
                .ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase),
        };
        await using var source = await response.Content.ReadAsStreamAsync(end.Token);
        return await Take(reply, source, response.Content.Headers.ContentLength);
    }

    /// <summary>Takes the body into memory or, when the host has agreed, into the wanted file.</summary>
    private async Task<WebReply> Take(WebReply reply, Stream source, long? length)
    {
        // The body of a refusal goes into memory, never into the wanted file.
        if (saveTo is not null && reply.Error is null)
        {
            using var file = new PendingFile(saveTo);
            await Copy(source, file.Stream, length);
            file.Keep();
            return reply;
        }

        using var memory = new MemoryStream((int)(length ?? 0));
        await Copy(source, memory, length);
        // A body of exactly the announced length fills the buffer, which is handed over uncopied;
        // 100 bytes of unknown length sit in a larger one and are trimmed.
        return reply with { Body = memory.Length == memory.Capacity ? memory.GetBuffer() : memory.ToArray() };
    }

    private async Task Copy(Stream source, Stream target, long? length)
    {
        var buffer = new byte[1 << 16];
        // A read of 0 bytes is the end. After 65536 of 262144 bytes, Progress is 0.25.
        for (var done = 0L; await source.ReadAsync(buffer, end.Token) is > 0 and var read;)
        {
            end.CancelAfter(longestSilence);
            await target.WriteAsync(buffer.AsMemory(0, read));
            done += read;
            if (length > 0)
                Progress = Math.Min(1, done / (float)length);
        }
    }
}
