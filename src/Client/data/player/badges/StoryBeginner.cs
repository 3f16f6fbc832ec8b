/// <summary>Whether the player knows the story.</summary>
public sealed class StoryBeginner : BeginnerFlag
{
    public bool StoryCleared => IsCleared;
}
