namespace Brannock.Network.Http;

/// <summary>A server's address, and how many seconds it has to answer.</summary>
public sealed record HttpSettings(string Url, int Timeout);
