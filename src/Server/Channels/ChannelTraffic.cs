namespace Server.Channels;

/// <summary>
/// The messages of the connections that are open now. Once a game has sent as many as were handled and received as many as were sent,
/// none is on its way.
/// </summary>
public readonly record struct ChannelTraffic(int Handled, int Sent);
