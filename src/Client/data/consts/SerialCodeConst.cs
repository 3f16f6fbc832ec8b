namespace Game.Const;

/// <summary>What a serial code looks like.</summary>
public static class SerialCodeConst
{
    public const int Length = 8;
}
