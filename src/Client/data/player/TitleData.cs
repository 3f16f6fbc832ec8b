/// <summary>A title, or a part of one, by which other players know the player.</summary>
public sealed class TitleData
{
    /// <summary>-1 where none has been chosen.</summary>
    public int TitleId;

    public string? Title;
    public TitleType TitleType;

    /// <summary>Whether the player has earned it.</summary>
    public bool getFlg;

    /// <summary>What earns it, where the server tells.</summary>
    public string? HowTo;

    /// <summary>The place that the player is choosing it for: 0 to 2 for the words in their order, 3 for a whole title.</summary>
    public int position;
}
