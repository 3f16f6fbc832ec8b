using System.Diagnostics.CodeAnalysis;
using System.Text;
using Brannock.Serialization;
using Brannock.Utility;
using Engine;
using Newtonsoft.Json.Linq;
using Requests.Http;

namespace Brannock.Network.Http;

/// <summary>The answer to a request, or what is known when none came. After an error no body is decoded.</summary>
public abstract class HttpResponseBase(int statusCode, string? errorString, ApiErrorHandler? errorHandler)
{
    /// <summary>The HTTP status; 0 when no answer came.</summary>
    public int StatusCode { get; } = statusCode;

    /// <summary>True for every status but 200, although <see cref="ApiErrorHandler"/> takes 200 to 206 for success.</summary>
    public virtual bool IsError => StatusCode != 200;

    public virtual bool IsNetworkError { get; protected set; }

    public string? ErrorString { get; } = errorString;

    public ApiErrorHandler? ErrorHandler { get; } = errorHandler;

    public IReadOnlyDictionary<string, string>? Headers { get; protected set; }

    /// <summary>The body as a JSON object; null without one.</summary>
    public JObject? CachedJsonResponse { get; protected set; }

    public JObject? JsonPayload => getJsonResponse();

    /// <summary>The body as text, whatever it was decoded into.</summary>
    public string ResponseString => getJsonResponse() is { } json ? JsonMapper.ToText(json) : Encoding.UTF8.GetString(Data ?? []);

    protected object? CachedAsset { get; set; }

    protected byte[]? Data { get; set; }

    public virtual T? GetDownloadedData<T>()
        where T : class
        => CachedAsset as T;

    public virtual byte[]? GetDownloadedBytes() => Data;

    public virtual Texture? GetDownloadedTexture() => CachedAsset as Texture;

    public virtual Bundle? GetDownloadedAssetBundle() => CachedAsset as Bundle;

    public virtual SoundClip? GetDownloadedAudioClip() => CachedAsset as SoundClip;

    /// <summary>Reads the body into a record. A body of another shape shows the connection error; a missing one only answers false.</summary>
    public bool TryDeserializeJson<T>([NotNullWhen(true)] out T? obj)
        where T : class
    {
        obj = null;
        if (getJsonResponse() is null)
            return false;
        try
        {
            obj = DeserializeJson<T>();
            return obj is not null;
        }
        catch (Exception error) when (error is Newtonsoft.Json.JsonException or FormatException or InvalidCastException or OverflowException or ArgumentException)
        {
            ErrorHandler?.Call(HttpRequestResult.HttpError, null, null, null);
            Log.Error($"[Response]: Tried to get JSON, but the downloaded data could not be converted to JSON. Exception: {error.Message}");
            return false;
        }
    }

    /// <inheritdoc cref="TryDeserializeJson{T}"/>
    /// <exception cref="Newtonsoft.Json.JsonException">The body has another shape.</exception>
    public T? DeserializeJson<T>()
        where T : class
        => getJsonResponse() is { } json ? JsonMapper.FromJson<T>(json) : null;

    /// <summary>The text of a body that was sent compressed.</summary>
    public string UncompressedResponseString()
    {
        if (Data is not { Length: > 0 })
            return "";
        using var stream = new MemoryStream(Data);
        return StringUtil.CreateFromCompressedStream(stream);
    }

    protected virtual JObject? getJsonResponse() => CachedJsonResponse;
}
