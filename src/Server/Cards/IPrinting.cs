using Server.Economy;

namespace Server.Cards;

/// <summary>A card or shield of the catalogue. Printings of the same base differ only in their looks.</summary>
internal interface IPrinting
{
    int Id { get; }

    int BaseId { get; }

    /// <summary>Every new player owns it.</summary>
    bool IsBeginner { get; }

    /// <summary>Its name in both languages.</summary>
    Phrase Title { get; }

    /// <summary>As what it is granted.</summary>
    RewardKind Kind { get; }

    Rarity Rarity { get; }

    int ExpansionId { get; }

    bool IsFoil { get; }

    int? RecycleCrystals { get; }

    /// <summary>None where it cannot be recycled.</summary>
    int? RecycleMedals { get; }

    /// <summary>None where it cannot be crafted.</summary>
    int? CraftMedals { get; }
}
