namespace Server;

/// <summary>What a device needs to be a player's whom the server has let in by itself.</summary>
public sealed record PreparedAccount(string ClientId, string OpenId);
