namespace Game.Cards;

/// <summary>How a deck has fared, and what it may be used for.</summary>
public sealed class DeckData
{
    public int Win;
    public int Lose;
    public int Draw;
    public bool Rental;

    /// <summary>Whether the server lets the player fight with the deck.</summary>
    public bool IsBattleReady;

    public List<CardInstanceData> Cards = [];
    public List<CardInstanceData> Shields = [];

    public int NumberOfGames => Win + Lose + Draw;

    /// <summary>The share of games won, from 0 to 1.</summary>
    public float WinningPercentage => NumberOfGames == 0 ? 0 : (float)Win / NumberOfGames;
}
