/// <summary>Whether cards that were opened together cancel each other out.</summary>
public enum BattingType
{
    None = 0,
    Batting = 1,
    NamedBatting = 2,
}
