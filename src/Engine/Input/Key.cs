/*
 * Names keys whose values Keyboard uses as array indexes, so they stay gapless.
 */
namespace Engine;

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
