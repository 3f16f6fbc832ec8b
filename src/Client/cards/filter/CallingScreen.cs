/// <summary>Who has opened a filter dialog.</summary>
public enum CallingScreen
{
    None = 0,

    /// <summary>The picker of deck building, which lists only what the player owns.</summary>
    Deck = 1,

    Search = 2,
}
