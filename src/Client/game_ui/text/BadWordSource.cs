using Engine;

/// <summary>Words that have no place in what players write for others.</summary>
[Fill]
public sealed class BadWordSource
{
    public List<string> Words { get; set; } = [];
}
