/// <summary>Whether the player knows the mate puzzles.</summary>
public sealed class CheckruneBeginner : BeginnerFlag
{
    public bool CheckruneCleared => IsCleared;
}
