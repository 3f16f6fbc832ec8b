namespace Game.Const;

/// <summary>How many characters a profile takes.</summary>
public static class ProfileConst
{
    public const int NameMax = 8;
    public const int CommentMax = 40;
    public const int MessageMax = 60;
}
