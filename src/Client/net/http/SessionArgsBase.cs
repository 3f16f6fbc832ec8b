namespace Brannock.Network.Http;

/// <summary>What a session needs to begin.</summary>
/// <param name="server">Carries the session's requests.</param>
/// <param name="clientId">Who this device is known as; empty when it is new.</param>
public class SessionArgsBase(IHttpServer server, string? clientId)
{
    public IHttpServer Server { get; } = server;

    public string? ClientId { get; } = clientId;
}
