namespace Requests;

/// <summary>Why a battle has ended.</summary>
public enum BattleReasonType
{
    Win = 0,
    GiveUp = 1,
    Timeout = 2,
}
