namespace Game.States;

/// <summary>How far a new player is.</summary>
public enum TutorialState
{
    Done = 0,

    /// <summary>They have not begun with the first lessons.</summary>
    Unexecuted = 1,

    /// <summary>They have begun with them.</summary>
    Executed = 2,

    /// <summary>They have still to choose their first deck.</summary>
    DefaultDeck = 3,
}
