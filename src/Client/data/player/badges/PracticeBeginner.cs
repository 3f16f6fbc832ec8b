/// <summary>Whether the player knows the practice battles.</summary>
public sealed class PracticeBeginner : BeginnerFlag
{
    public bool PracticeCleared => IsCleared;
}
