using System.Numerics;

namespace Engine;

/// <summary>One thing that the player did, as the window reports it or a script makes it up.</summary>
/// <param name="Position">The pointer's place in window pixels, y up.</param>
/// <param name="Amount">The wheel's steps, up positive; for a pointer the button, 0 for the first.</param>
/// <param name="IsRepeated">The key was down already: this is only for those who write with it.</param>
public readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, float Amount = 0, Key Key = Key.None, bool Shift = false, bool Control = false, string Text = "", bool IsRepeated = false);
