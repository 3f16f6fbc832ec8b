namespace Requests.Http;

/// <summary>The payload of calls that have nothing to say.</summary>
public sealed class EmptyPayload;
