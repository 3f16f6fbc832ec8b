/// <summary>How a button knows its web page.</summary>
public enum PageAddressMode
{
    /// <summary>One of the game's own pages, by category and name.</summary>
    Relative = 0,

    /// <summary>By its whole address.</summary>
    Full = 1,
}
