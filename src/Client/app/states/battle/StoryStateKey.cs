namespace Game.States;

/// <summary>The story's screen, and under which name it finds its <see cref="StoryStateData"/>.</summary>
public static class StoryStateKey
{
    public const string StoryScreen = "StoryScreen";
    public const string StateData = "StateData";
}
