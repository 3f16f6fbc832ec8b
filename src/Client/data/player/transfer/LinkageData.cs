using System.Text.RegularExpressions;

/// <summary>The key to an account that moves to another device.</summary>
public sealed partial class LinkageData
{
    public LinkageData()
    {
    }

    public LinkageData(string linkageId, string linkagePassowrd)
    {
        LinkageId = linkageId;
        LinkagePassowrd = linkagePassowrd;
    }

    public string LinkageId { get; set; } = "";

    public string LinkagePassowrd { get; set; } = "";

    /// <summary>Finds a key in what <see cref="ToNote"/> has written, or a player with the words of either language.</summary>
    public static LinkageData? FindIn(string text) =>
        Note().Match(text) is { Success: true } note ? new(note.Groups["id"].Value, note.Groups["password"].Value) : null;

    /// <summary>Both parts as one text, which the player takes along.</summary>
    public string ToNote() => $"ID: {LinkageId}{Environment.NewLine}PASS: {LinkagePassowrd}{Environment.NewLine}";

    /// <summary>The parts may follow each other at once: a text field of one line leaves out the line break.</summary>
    [GeneratedRegex(@"ID\s*[:：]\s*(?<id>\w+?)\W*(PASS(WORD)?|パスワード)\s*[:：]\s*(?<password>\w+)", RegexOptions.IgnoreCase)]
    private static partial Regex Note();
}
