namespace Game.States;

/// <summary>Under which names the home screen finds what it is told.</summary>
public static class MenuStateKey
{
    /// <summary>A <see cref="MenuStateData"/>.</summary>
    public const string StateData = "StateData";
}
