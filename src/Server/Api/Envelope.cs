using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Server.State;

namespace Server.Api;

/// <summary>What every request and every answer of the API is wrapped in.</summary>
internal sealed record Envelope(int ConnectId, JsonElement Payload)
{
    private static readonly JsonElement Nothing = JsonSerializer.SerializeToElement(new { });

    /// <summary>Calls without anything to say may come as an empty object.</summary>
    /// <exception cref="JsonException">The body is no envelope.</exception>
    public static async Task<Envelope> ReadAsync(HttpRequest request)
    {
        using var body = await JsonDocument.ParseAsync(request.Body);
        var root = body.RootElement;
        if (root.ValueKind != JsonValueKind.Object)
            throw new JsonException("the body is no object");
        var connectId = root.TryGetProperty("connect_id", out var id) ? id.GetInt32() : 0;
        var payload = root.TryGetProperty("payload", out var content) && content.ValueKind == JsonValueKind.Object ? content.Clone() : Nothing;
        return new Envelope(connectId, payload);
    }

    public static async Task WriteAsync(HttpContext context, TimeProvider time, Answer answer, int connectId = 0)
    {
        var body = Contract.Write(new
        {
            result = answer.Result,
            connect_id = connectId,
            payload = answer.Payload,
            server_time = time.GetServerTime(),
            error_message = answer.Message,
        });
        context.Response.ContentType = "application/json";
        context.Response.ContentLength = body.Length;
        await context.Response.Body.WriteAsync(body, context.RequestAborted);
    }
}
