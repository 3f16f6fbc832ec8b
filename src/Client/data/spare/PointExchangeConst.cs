namespace Game.Const;

/// <summary>How medals become other things.</summary>
public static class PointExchangeConst
{
    public const int MaxExchangeAmount = 99;
    public const int MedalExchangeRate = 50;
}
