namespace Server.State;

/// <summary>How far a player is in their first lessons.</summary>
internal sealed class Lessons : IDocument
{
    public static string Name => "lessons";

    public bool AreDone { get; set; }
}
