namespace Game.Story;

public enum StoryStatus
{
    Locked = 0,

    /// <summary>Open, and not cleared yet.</summary>
    Enabled = 1,
    Cleared = 2,
}
