namespace Game.Battle;

/// <summary>How a unit is shown: alive, fallen, chosen for revival, or about to leave the field.</summary>
public enum UnitCondition
{
    None = 0,
    Close = 1,
    ReviveRserve = 2,
    RemoveCandidate = 3,
}
