namespace Server.Tutorials;

/// <summary>How far a step has got.</summary>
internal enum Progress
{
    None = 0,
    Started = 1,
    Ended = 2,
}
