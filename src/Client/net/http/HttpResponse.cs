/*
 * Turns a finished transfer into a response. Status, error text and headers are taken in every
 * case, but the body only when the transfer reports neither a network nor an HTTP error. Depending
 * on the data type it ends up as bytes, a JSON object or an asset, which the getters of the base
 * class then read.
 */
using System.Text;
using Brannock.Serialization;
using Engine;
using Newtonsoft.Json;
using Requests.Http;

namespace Brannock.Network.Http;

public sealed class HttpResponse : HttpResponseBase
{
    /// <summary>
    /// Status 0 makes IsError true, while IsNetworkError keeps its default of false.
    /// </summary>
    public HttpResponse(int statusCode, string? errorString)
        : base(statusCode, errorString, null)
    {
    }

    /// <summary>Decodes what a finished request has brought.</summary>
    public HttpResponse(Engine.WebRequest request, RequestDataType dataType, ApiErrorHandler? errorHandler)
        : base(request.Status, request.Error, errorHandler)
    {
        DataType = dataType;
        Headers = request.Headers;
        IsNetworkError = request.IsNetworkError;
        if (!request.IsNetworkError && !request.IsHttpError)
            Decode(request);
    }

    public RequestDataType DataType { get; set; }

    /// <summary>Stands for the answer to a request that could not be made.</summary>
    public static HttpResponse ErrorResponse() => new(0, Localization.Get("Error/http_title"));

    private void Decode(Engine.WebRequest request)
    {
        switch (DataType)
        {
            case RequestDataType.Raw:
                Data = request.Bytes;
                break;
            case RequestDataType.Json:
                DecodeJson(request.Text);
                break;
            case RequestDataType.Texture or RequestDataType.AudioClip or RequestDataType.AssetBundle:
                CachedAsset = request.Asset;
                break;
        }
    }

    private void DecodeJson(string text)
    {
        // With an empty body the JSON stays null, so TryDeserializeJson answers false without
        // calling the error handler.
        if (text.Length == 0)
            return;
        try
        {
            CachedJsonResponse = JsonMapper.Parse(text);
        }
        catch (JsonException error)
        {
            Log.Error($"[HttpResponse]: サーバの返信をJsonにデコード出来ません。エラー：　{error}");
            // Keeps the unreadable text, so that ResponseString can still show it.
            Data = Encoding.UTF8.GetBytes(text);
        }
    }
}
