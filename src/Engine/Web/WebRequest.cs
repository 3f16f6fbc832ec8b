using System.Text;

namespace Engine;

/// <summary>
/// One request to a host, or to a file that came with the program. It is prepared, sent once, and then asked on the main thread how far it is;
/// nothing in it ever blocks. A host that falls silent for half a minute ends it; how long the whole takes does not matter.
/// Only https is spoken, and http with this machine.
/// </summary>
public sealed class WebRequest : IWait, IDisposable
{
    private readonly HttpMethod method;
    private readonly byte[]? body;
    private readonly Dictionary<string, string> headers = new(StringComparer.OrdinalIgnoreCase);
    private Func<WebReply, WebReply>? decode;
    private Func<WebReply?>? shortcut;
    private WebTransfer? transfer;
    private volatile WebReply? reply;
    private bool isTaken;

    private WebRequest(HttpMethod method, string url, byte[]? body = null)
    {
        this.method = method;
        this.body = body;
        Url = url;
    }

    public string Url { get; }

    /// <summary>Where the body goes instead of into memory. The file appears only when it is whole and the host has agreed.</summary>
    public string? SaveTo { get; set; }

    /// <summary>True once the request has ended in any way.</summary>
    public bool IsDone => reply is not null;

    public bool KeepWaiting => !IsDone;

    /// <summary>How much of the body has come, from 0 to 1.</summary>
    public float Progress => IsDone ? 1 : transfer?.Progress ?? 0;

    /// <summary>The status of the reply; 0 when no whole reply has come.</summary>
    public int Status => reply?.Status ?? 0;

    /// <summary>What went wrong, or null.</summary>
    public string? Error => reply?.Error;

    /// <summary>Whether no whole reply has come, or one that could not be used.</summary>
    public bool IsNetworkError => reply is { IsNetworkError: true };

    /// <summary>Whether the host has refused, with a status of 400 or more.</summary>
    public bool IsHttpError => reply is { Status: >= 400 };

    /// <summary>The headers of the reply; upper and lower case are alike.</summary>
    public IReadOnlyDictionary<string, string>? Headers => reply?.Headers;

    /// <summary>The body as it came, without any unpacking.</summary>
    public byte[] Bytes => reply?.Body ?? [];

    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>What the body was decoded into; null before that and after an error. Who asks for it takes it over.</summary>
    public object? Asset
    {
        get
        {
            isTaken |= IsDone;
            return reply?.Asset;
        }
    }

    public static WebRequest Get(string url) => new(HttpMethod.Get, url);

    public static WebRequest Head(string url) => new(HttpMethod.Head, url);

    public static WebRequest Delete(string url) => new(HttpMethod.Delete, url);

    public static WebRequest Put(string url, byte[] body) => new(HttpMethod.Put, url, body);

    public static WebRequest Post(string url, byte[] body) => new(HttpMethod.Post, url, body);

    public static WebRequest Post(string url, string text) => Post(url, Encoding.UTF8.GetBytes(text));

    /// <summary>Posts a form, such as <see cref="FormUrlEncodedContent"/> or <see cref="MultipartFormDataContent"/>.</summary>
    public static WebRequest Post(string url, HttpContent form)
    {
        using var bytes = new MemoryStream();
        form.CopyTo(bytes, null, CancellationToken.None);
        var request = Post(url, bytes.ToArray());
        if (form.Headers.ContentType is { } type)
            request.SetHeader("Content-Type", type.ToString());
        return request;
    }

    /// <summary>Gets a picture or a sound; see <see cref="Asset"/>.</summary>
    public static WebRequest GetAsset<T>(string url)
        where T : class
    {
        var loader = AssetLoaders.For(typeof(T));
        // Names are kept on the disk, and the host's address may be secret, or another one at the next start.
        var name = url[(url.LastIndexOf('/') + 1)..];
        return new WebRequest(HttpMethod.Get, url) { decode = reply => reply with { Asset = loader.Load(new AssetData(name, reply.Body)), Body = [] } };
    }

    /// <summary>Gets a bundle, from the store when that has it, else from its address; see <see cref="Asset"/>.</summary>
    /// <param name="url">Null when only the store may be asked.</param>
    /// <param name="name">The full name under which the store keeps it.</param>
    /// <param name="version">The hash of its content; without one, nothing is stored.</param>
    /// <param name="crc">The CRC-32 that the file must have; 0 for any.</param>
    /// <param name="length">The length that it must have; 0 for any.</param>
    /// <param name="onlyRepairs">Whether the address is used only to replace a stored file that is damaged.</param>
    public static WebRequest GetBundle(string? url, string name, Hash128 version = default, uint crc = 0, long length = 0, bool onlyRepairs = false)
    {
        var source = new BundleSource(name, version, crc, length, url?.StartsWith(Uri.UriSchemeFile, StringComparison.Ordinal) == true);
        return new WebRequest(HttpMethod.Get, url ?? "")
        {
            shortcut = () => source.FromStore() ?? (url is null || (onlyRepairs && !source.WasStored) ? WebReply.Failed($"The bundle \"{name}\" is not stored.") : null),
            decode = source.FromReply,
        };
    }

    /// <summary>Adds a header, which is sent exactly as given.</summary>
    public void SetHeader(string name, string value)
    {
        if (value.AsSpan().ContainsAny('\r', '\n', '\0'))
            throw new ArgumentException("A header is one line.", nameof(value));
        headers[name] = value;
    }

    /// <summary>Sends the request; a second call changes nothing.</summary>
    public void Send()
    {
        if (transfer is not null || IsDone)
            return;
        transfer = new WebTransfer(method, Url, headers, body, SaveTo);
        var open = Background.Begin();
        Task.Run(() => Run(open));
    }

    /// <summary>Ends the request at once, as a network error.</summary>
    public void Abort()
    {
        if (End(WebReply.Failed("The request was aborted.")))
            transfer?.Cancel();
    }

    public void Dispose()
    {
        Abort();
        if (!isTaken)
            (Asset as Bundle)?.Unload(true);
    }

    private async Task Run(IDisposable open)
    {
        using (open)
        {
            var result = await FindReply();
            if (!End(result))
                (result.Asset as Bundle)?.Unload(true);
        }
    }

    private async Task<WebReply> FindReply()
    {
        try
        {
            if (shortcut?.Invoke() is { } known)
                return known;
            var result = await transfer!.Run();
            return result.Error is null && decode is not null ? decode(result) : result;
        }
        catch (Exception error)
        {
            return WebReply.Failed(error.Message);
        }
    }

    /// <summary>The first outcome counts.</summary>
    private bool End(WebReply outcome) => Interlocked.CompareExchange(ref reply, outcome, null) is null;
}
