namespace Game.Const;

/// <summary>The rules by which decks are built.</summary>
public static class DeckConst
{
    /// <summary>How many decks a new player has.</summary>
    public const int DeckInitNum = 5;

    public const int DeckMaxNum = 10;
    public const int DeckNameLength = 12;

    /// <summary>How often one card may be in a deck.</summary>
    public const int DeckCardLimit = 3;

    /// <summary>How often one shield may be in a deck.</summary>
    public const int DeckShieldLimit = 3;

    public const int CardNum = 25;
    public const int ShieldNum = 5;
    public const int ShieldReserveNum = 3;
}
