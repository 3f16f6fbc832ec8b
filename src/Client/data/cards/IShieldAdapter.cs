using Engine;
using Game.Skills;

namespace Game.Cards;

/// <summary>A shield as catalogue, deck building and shop show it.</summary>
public interface IShieldAdapter
{
    /// <summary>The same for all finishes of a shield.</summary>
    int BaseId { get; }

    int MasterShieldId { get; }

    string Name { get; }

    int MaxLife { get; }

    CardRarity Rarity { get; }

    CardEffect CardEffect { get; }

    bool IsBeginner { get; }

    /// <summary>The shield whose picture is shown in place of its own.</summary>
    int? OverrideCardImageId { get; }

    /// <summary>The art, once it is loaded.</summary>
    Sprite? Sprite { get; }

    string Speech { get; }

    string Illustrator { get; }

    string Description { get; }

    int? CraftPoints { get; }

    int? RecycleCrystal { get; }

    int? RecyclePoints { get; }

    bool Recyclable { get; }

    bool Craftable { get; }

    int ExpansionId { get; }

    /// <summary>How many players have rated the shield; the collection sets it.</summary>
    int RateTotal { get; set; }

    float RateAverage { get; set; }

    bool HasSkillType(SkillType type);

    /// <summary>Whether the script of the break skill matches a regular expression.</summary>
    bool HasSkillEffect(string text, bool searchAllCategory);
}
