namespace Game.States;

/// <summary>How far a new player is.</summary>
public enum TutorialState
{
    Done = 0,

    /// <summary>He has not begun with the first lessons.</summary>
    Unexecuted = 1,

    /// <summary>He has begun with them.</summary>
    Executed = 2,

    /// <summary>He has still to choose his first deck.</summary>
    DefaultDeck = 3,
}
