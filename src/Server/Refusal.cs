namespace Server;

/// <summary>Ends a call that may not be; all that it has changed so far is undone.</summary>
internal sealed class Refusal(int result, Phrase? text = null) : Exception(text?.English)
{
    public Refusal(string japanese, string english) : this(ResultCode.Refused, new Phrase(japanese, english))
    {
    }

    public int Result => result;

    /// <summary>What the player reads.</summary>
    public Phrase? Text { get; } = text;
}
