namespace Engine;

/// <summary>The steps of a frame in their order. Between them the stage runs the components' own hooks and the tasks.</summary>
public enum FramePhase
{
    /// <summary>Pointer, key and gesture events.</summary>
    Input,

    /// <summary>Finished requests, messages and loads are handed over, before anything is updated.</summary>
    Arrivals,

    /// <summary>Timers, then tweens.</summary>
    Motion,
    Animation,

    /// <summary>Runs several times a frame; it must cost nothing when nothing has changed.</summary>
    Layout,

    /// <summary>Scroll views, before the components' late updates.</summary>
    Late,
    Drawing,
}
