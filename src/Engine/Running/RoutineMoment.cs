namespace Engine;

internal enum RoutineMoment
{
    /// <summary>Outside the passes, while other code runs.</summary>
    None,
    Frame,
    EndOfFrame,

    /// <summary>A task has ended in a pass: whoever waits for it goes on, and nobody else is asked again.</summary>
    AfterEnd,
}
