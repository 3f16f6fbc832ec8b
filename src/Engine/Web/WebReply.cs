using System.Collections.ObjectModel;

namespace Engine;

/// <summary>How a request ended; complete from the moment it exists.</summary>
internal sealed record WebReply
{
    public int Status { get; init; }

    public string? Error { get; init; }

    public bool IsNetworkError { get; init; }

    public IReadOnlyDictionary<string, string> Headers { get; init; } = ReadOnlyDictionary<string, string>.Empty;

    public byte[] Body { get; init; } = [];

    /// <summary>What the body was decoded into.</summary>
    public object? Asset { get; init; }

    public static WebReply Failed(string error) => new() { Error = error, IsNetworkError = true };
}
