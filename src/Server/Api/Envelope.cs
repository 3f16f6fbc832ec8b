using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Server.State;

namespace Server.Api;

/// <summary>What every request and every answer of the API is wrapped in.</summary>
internal sealed record Envelope(int ConnectId = 0, JsonElement Payload = default)
{
    private static readonly JsonElement nothing = JsonSerializer.SerializeToElement(new { });

    /// <summary>Calls without anything to say may come as an empty object.</summary>
    /// <exception cref="JsonException">The body is no envelope.</exception>
    public static async Task<Envelope> ReadAsync(HttpRequest request)
    {
        using var body = await JsonDocument.ParseAsync(request.Body);
        var envelope = Contract.Read<Envelope>(body.RootElement);
        return envelope.Payload.ValueKind == JsonValueKind.Object ? envelope : envelope with { Payload = nothing };
    }

    public static byte[] Write(Answer answer, TimeProvider time, int connectId = 0) => Contract.Write(new
    {
        result = answer.Result,
        connect_id = connectId,
        payload = answer.Payload,
        server_time = time.GetServerTime(),
        error_message = answer.Message,
    });

    public static async Task SendAsync(HttpContext context, byte[] body)
    {
        context.Response.ContentType = "application/json";
        context.Response.ContentLength = body.Length;
        await context.Response.Body.WriteAsync(body, context.RequestAborted);
    }
}
