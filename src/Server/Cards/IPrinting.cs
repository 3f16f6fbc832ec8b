namespace Server.Cards;

/// <summary>A card or shield of the catalogue. Printings of the same base differ only in their looks.</summary>
internal interface IPrinting
{
    int Id { get; }

    int BaseId { get; }

    /// <summary>Every new player owns it.</summary>
    bool IsBeginner { get; }
}
