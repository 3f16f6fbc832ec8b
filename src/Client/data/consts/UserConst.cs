namespace Game.Const;

/// <summary>The limits of a player.</summary>
public static class UserConst
{
    public const int MAX_LEVEL = 999;
    public const int MAX_USERNAME_LENGTH = 8;
    public const int MIN_USERNAME_LENGTH = 1;
}
