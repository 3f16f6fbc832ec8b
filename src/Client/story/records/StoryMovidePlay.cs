namespace Game.Story;

/// <summary>Whether an episode begins with a video.</summary>
public enum StoryMovidePlay
{
    NotPlay = 0,
    Play = 1,
}
