namespace Engine;

public enum InputKind
{
    PointerMove,
    PointerDown,
    PointerUp,
    Wheel,
    KeyDown,
    KeyUp,

    /// <summary>Finished text, however it was typed; may be long when an input method commits or something is pasted.</summary>
    Text,

    /// <summary>The text that an input method is still composing; empty when it has ended.</summary>
    Composition,
}
