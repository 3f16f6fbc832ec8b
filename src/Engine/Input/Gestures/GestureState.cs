namespace Engine;

public enum GestureState
{
    /// <summary>Not begun.</summary>
    Possible = 0,
    Began = 1,
    Executing = 2,
    Ended = 3,

    /// <summary>Complete, but it waits until another gesture has failed.</summary>
    EndPending = 4,
    Failed = 5,
}
