/// <summary>Whom the game's own server knows from a device that has lost its identity.</summary>
/// <param name="Name">Their name.</param>
/// <param name="SeenAt">When they last played.</param>
/// <param name="Recover">Makes a new identity, which opens their account.</param>
public sealed record LostPlayer(string Name, DateTimeOffset SeenAt, Func<(string ClientId, string OpenId)> Recover);
