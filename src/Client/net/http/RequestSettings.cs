namespace Brannock.Network.Http;

/// <summary>The options of one request. The ready-made ones are new objects each time, so they may be changed.</summary>
public sealed class RequestSettings(RequestDataType dataType, bool useSession, string contentType, bool logResponse)
{
    /// <summary>Servers have always got the content type with these blanks.</summary>
    public static RequestSettings DefaultJson => DefaultPost("application / json");

    public static RequestSettings DefaultFile => new(RequestDataType.File, false, "", false);

    public static RequestSettings DefaultGet => new(RequestDataType.Raw, true, "", true);

    public static RequestSettings DefaultHead => new(RequestDataType.Raw, true, "", true);

    public static RequestSettings DefaultDelete => new(RequestDataType.Raw, true, "", true);

    public RequestDataType DataType { get; set; } = dataType;

    /// <summary>Whether the request carries the session's cookie, and so needs a session.</summary>
    public bool UseSession { get; set; } = useSession;

    /// <summary>Sent exactly so; none when empty.</summary>
    public string ContentType { get; set; } = contentType;

    public bool LogResponse { get; set; } = logResponse;

    /// <summary>The same in every repetition of a call, so that the server carries it out once.</summary>
    public string? IdempotencyKey { get; set; }

    /// <summary>The full name under which the store keeps a bundle; the address does not tell it.</summary>
    public string? BundleName { get; set; }

    /// <summary>The length that a downloaded bundle must have; 0 for any.</summary>
    public long BundleLength { get; set; }

    /// <summary>Whether a bundle is downloaded only where its stored file is damaged.</summary>
    public bool OnlyRepairsBundle { get; set; }

    public static RequestSettings DefaultPost(string contentType) => new(RequestDataType.Json, true, contentType, false);

    public static RequestSettings DefaultAsset(RequestDataType assetType) => new(assetType, false, "", false);

    public static RequestSettings DefaultPut(string contentType) => new(RequestDataType.Raw, true, contentType, false);

    public static RequestSettings DefaultOther(string contentType, bool logResponse) => new(RequestDataType.Raw, false, contentType, logResponse);

    public static RequestSettings SettingsOrDefault(RequestSettings? settings, RequestSettings defaultSettings) => settings ?? defaultSettings;

    /// <summary>For requests made before a session exists; changes and answers this object.</summary>
    public RequestSettings NoSession()
    {
        UseSession = false;
        return this;
    }
}
