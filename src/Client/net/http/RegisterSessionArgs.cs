/*
 * Adds the details of a registration to the server and client id, so that
 * NetworkManager.InitializeSession can take them as a SessionArgsBase.
 */
namespace Brannock.Network.Http;

/// <summary>For a new player.</summary>
public sealed class RegisterSessionArgs(IHttpServer server, string? clientId, int platformId, string deviceInfo, string playerName, string language)
    : SessionArgsBase(server, clientId)
{
    public int PlatformId { get; } = platformId;

    public string DeviceInfo { get; } = deviceInfo;

    public string PlayerName { get; } = playerName;

    public string Language { get; } = language;
}
