using Engine;
using Game.Skills;

namespace Game.Cards;

/// <summary>A card as catalogue, deck building and shop show it.</summary>
public interface ICardAdapter
{
    /// <summary>The same for all finishes of a card.</summary>
    int BaseId { get; }

    int MasterId { get; }

    string Name { get; }

    string Speech { get; }

    string Description { get; }

    int? RecycleCrystal { get; }

    int? RecyclePoints { get; }

    int? CraftPoints { get; }

    bool Recyclable { get; }

    bool Craftable { get; }

    string Illustrator { get; }

    string Cv { get; }

    int Level { get; }

    int MaxHp { get; }

    int Hp { get; }

    int Atk { get; }

    int Def { get; }

    int Agi { get; }

    int Range { get; }

    int RevivalSp { get; }

    int ExpansionId { get; }

    int Tribe1 { get; }

    int Tribe2 { get; }

    CardRarity Rarity { get; }

    CardType Type { get; }

    Element Element { get; }

    CardEffect CardEffect { get; }

    bool IsBeginner { get; }

    /// <summary>The card whose picture is shown in place of its own.</summary>
    int? OverrideCardImageId { get; }

    /// <summary>In the order of their slots; null stands for a skill that the tables lack.</summary>
    IReadOnlyList<Skill?> Skills { get; }

    /// <summary>The art, once it is loaded.</summary>
    Sprite? Sprite { get; }

    /// <summary>How many players have rated the card; the collection sets it.</summary>
    int RateTotal { get; set; }

    /// <summary>The level of its element at which the card ranks up.</summary>
    int? RankupElementLevel { get; }

    float RateAverage { get; set; }

    /// <summary>What the rank-up adds to HP, AT, DF, AGI and RNG, with commas between.</summary>
    string RankupParameters { get; }

    /// <summary>Whether one of the card's own skills is of that type.</summary>
    bool HasSkillType(SkillType type);

    /// <summary>Whether the script of a skill matches a regular expression.</summary>
    /// <param name="text">The expression; one that is none matches nothing.</param>
    /// <param name="searchAllCategory">Whether to look at the skills that every unit has, too.</param>
    bool HasSkillEffect(string text, bool searchAllCategory);
}
