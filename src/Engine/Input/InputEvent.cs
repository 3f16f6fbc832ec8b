using System.Numerics;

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

public enum Key
{
    None,
    Escape,
    Enter,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    Space,
    A,
    C,
    V,
    X,
    Z,
    F1,
    F5,
    F12,
    Other,
}

/// <summary>One thing that the player did, as the window reports it or a script makes it up.</summary>
/// <param name="Position">The pointer's place in window pixels, y up.</param>
/// <param name="Amount">The wheel's steps, up positive; for a pointer the button, 0 for the first.</param>
public readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, float Amount = 0, Key Key = Key.None, bool Shift = false, bool Control = false, string Text = "");
