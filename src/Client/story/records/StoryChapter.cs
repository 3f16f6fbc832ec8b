namespace Game.Story;

/// <summary>The ids of chapters.</summary>
public enum StoryChapter
{
    None = 0,
    Basic = 1,
    Second = 2,
    Ex1 = 9001,
    Ex2 = 9002,
    Ex3 = 9003,
}
