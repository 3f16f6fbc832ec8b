namespace Requests.Http;

/// <summary>The search for an opponent starts without any word about it.</summary>
public sealed class MatchingStartSendData;
