/// <summary>For the story.</summary>
public sealed class StoryBeginnerAnimation : BeginnerAnimation
{
    /// <summary>
    /// Read from GameDatabase at each access, so a replaced flag is noticed.
    /// </summary>
    protected override BeginnerFlag Beginner => GameDatabase.StoryBeginner;
}
