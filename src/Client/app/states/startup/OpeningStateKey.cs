namespace Game.States;

/// <summary>The screens of the opening.</summary>
public static class OpeningStateKey
{
    public const string OPENING_SCREEN = "OpeningScreen";
    public const string OPENING_END_SCREEN = "OpeningEndScreen";
}
