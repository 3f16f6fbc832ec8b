/*
 * Translates SDL's key codes into the engine's own Key values through a single switch.
 * Window.PostKey calls it for key presses and releases alike, just before the event goes to the
 * input queue, so the rest of the input path sees no SDL codes.
 */
using SDL;

namespace Engine;

/// <summary>
/// Codes without an arm become Key.Other and can no longer be told apart: the digit 1 of the main
/// row gives Key.One, the 1 of the keypad Key.Other.
/// </summary>
internal static class Keys
{
    /// <summary>The engine's name for a key of the window system.</summary>
    public static Key Of(SDL_Keycode code) => code switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_H => Key.H,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        SDL_Keycode.SDLK_Z => Key.Z,
        SDL_Keycode.SDLK_1 => Key.One,
        SDL_Keycode.SDLK_2 => Key.Two,
        SDL_Keycode.SDLK_LSHIFT => Key.LeftShift,
        SDL_Keycode.SDLK_RSHIFT => Key.RightShift,
        SDL_Keycode.SDLK_F1 => Key.F1,
        SDL_Keycode.SDLK_F5 => Key.F5,
        SDL_Keycode.SDLK_F9 => Key.F9,
        SDL_Keycode.SDLK_F12 => Key.F12,
        _ => Key.Other,
    };
}
