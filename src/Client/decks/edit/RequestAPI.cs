namespace Game.DeckEdit;

/// <summary>The calls with which the edit page can fetch the player's decks.</summary>
public enum RequestAPI
{
    DeckIndex = 0,
}
