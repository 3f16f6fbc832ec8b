/*
 * Starts a session for the player that FindByClient gives for the client id, or throws the refusal
 * that Players.Refuse makes when there is no such player.
 */
namespace Server.Api;

/// <summary>Lets a known device in.</summary>
internal static class SessionApi
{
    public static void AddTo(ApiRoutes api) => api.AddOpen<Start>("session/start", StartSession);

    private static object StartSession(Call call, Start request)
    {
        var player = call.Players.FindByClient(request.ClientId) ?? throw call.Players.Refuse(request.ClientId);
        return new { session_id = call.Players.StartSession(player), client_id = request.ClientId, open_id = player.OpenId };
    }

    private sealed record Start(string ClientId);
}
