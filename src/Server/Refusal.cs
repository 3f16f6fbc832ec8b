namespace Server;

/// <summary>Ends a call that may not be; all that it has changed so far is undone.</summary>
internal sealed class Refusal(int result, string? message = null) : Exception(message)
{
    public Refusal(string message) : this(ResultCode.Refused, message)
    {
    }

    public int Result => result;

    /// <summary>What the player reads.</summary>
    public string? Text { get; } = message;
}
