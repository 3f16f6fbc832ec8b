namespace Server.Tutorials;

/// <summary>What a player does on the screen for a choice. A placing takes up to four of them, in this order.</summary>
internal enum Touch
{
    Summon,
    Revive,
    Raise,

    /// <summary>Sets a card, or none.</summary>
    Set,
    Act,
    Aim,
}
