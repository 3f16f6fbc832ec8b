/// <summary>The time of day on the field.</summary>
public enum BattleEnvironment
{
    Afternoon = 0,
    Evening = 1,
    Night = 2,

    /// <summary>How many there are.</summary>
    TimeMax = 3,
}
