/// <summary>Whether the player knows the battles against the computer.</summary>
public sealed class SingleBeginner : BeginnerFlag
{
    public bool SingleCleared => IsCleared;
}
