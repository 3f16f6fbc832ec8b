namespace Server;

/// <summary>Players that a server can make, so that a journey need not play the first hours.</summary>
public enum PreparedPlayer
{
    /// <summary>Has finished the tutorial and owns all four starter decks; nothing waits to be shown to them.</summary>
    Known,

    /// <summary>A known player who has some of everything.</summary>
    Veteran,

    /// <summary>Has the first lessons behind them, and has still to choose a deck.</summary>
    Pupil,
}
