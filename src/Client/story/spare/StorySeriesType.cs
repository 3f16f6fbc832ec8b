namespace Game.Story;

/// <summary>The ids of the board's rows.</summary>
public enum StorySeriesType
{
    None = 0,
    Sun = 1,
    Moon = 2,
    Ground = 3,
    Magic = 4,
}
