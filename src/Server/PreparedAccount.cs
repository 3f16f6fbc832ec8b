namespace Server;

/// <summary>What a device needs to be a prepared player's.</summary>
public sealed record PreparedAccount(string ClientId, string OpenId);
