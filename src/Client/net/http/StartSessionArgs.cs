namespace Brannock.Network.Http;

/// <summary>For a device that the server knows.</summary>
public sealed class StartSessionArgs(IHttpServer server, string? clientId) : SessionArgsBase(server, clientId);
