namespace Game.Profile.Title;

/// <summary>The places in a title that a list can offer something for.</summary>
public static class TitlePosition
{
    public const int Upper = 0;
    public const int Center = 1;
    public const int Lower = 2;

    /// <summary>A whole title, which takes the upper place and leaves the others empty.</summary>
    public const int Set = 3;
}
