namespace Game.Const;

/// <summary>The scenarios of battles against the computer that have a meaning of their own.</summary>
public static class SoloBattle
{
    public const int InitialTutorial = 1;
    public const int RepeatTutorial = 2;
    public const int Free = 99999;
}
