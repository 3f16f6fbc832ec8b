/*
 * Takes a snapshot of a card or shield, so that one list can show both kinds. The constructors
 * copy the values into get-only properties, and later changes to the source, such as lost HP, do
 * not show here. Type tells the kinds apart: a shield gets CardType.Shield, and values that only
 * cards have keep their defaults. After construction only the count, the ratings and the art can
 * change, the art through LoadSprite.
 */
using Engine;
using Game.Skills;

namespace Game.Cards;

/// <summary>What lists of the collection, of decks and of the shop show of one card or shield.</summary>
public sealed class UICardData : ICardAdapter, IShieldAdapter
{
    /// <summary>How many there are: owned, or given as a reward.</summary>
    public int Num;

    /// <summary>
    /// The get-only values can no longer be filled after this: Type stays None, the texts stay
    /// empty and there are no skills.
    /// </summary>
    public UICardData()
    {
    }

    /// <summary>
    /// The cast selects the constructor for ICardAdapter; without it the call would resolve to this
    /// constructor itself.
    /// </summary>
    public UICardData(UICardData data)
        : this((ICardAdapter)data)
    {
        // ICardAdapter has neither Num nor MaxLife, so both must be copied here or a copied shield
        // would show a life of 0.
        Num = data.Num;
        MaxLife = data.MaxLife;
    }

    public UICardData(ICardAdapter card)
    {
        BaseId = card.BaseId;
        MasterId = card.MasterId;
        Name = card.Name;
        Speech = card.Speech;
        Description = card.Description;
        RecycleCrystal = card.RecycleCrystal;
        RecyclePoints = card.RecyclePoints;
        CraftPoints = card.CraftPoints;
        Recyclable = card.Recyclable;
        Craftable = card.Craftable;
        Illustrator = card.Illustrator;
        Cv = card.Cv;
        Level = card.Level;
        MaxHp = card.MaxHp;
        Hp = card.Hp;
        Atk = card.Atk;
        Def = card.Def;
        Agi = card.Agi;
        Range = card.Range;
        RevivalSp = card.RevivalSp;
        ExpansionId = card.ExpansionId;
        Tribe1 = card.Tribe1;
        Tribe2 = card.Tribe2;
        Rarity = card.Rarity;
        Type = card.Type;
        Element = card.Element;
        CardEffect = card.CardEffect;
        IsBeginner = card.IsBeginner;
        OverrideCardImageId = card.OverrideCardImageId;
        // Takes the reference to the same list, not a copy of it.
        Skills = card.Skills;
        Sprite = card.Sprite;
        RateTotal = card.RateTotal;
        RateAverage = card.RateAverage;
        RankupElementLevel = card.RankupElementLevel;
        RankupParameters = card.RankupParameters;
    }

    /// <summary>
    /// Asks for IShield and not IShieldAdapter because only the former offers BreakSkill. Nothing
    /// sets Level, HP, Cv or Element here, so Element reads as Light; check Type before using card
    /// values.
    /// </summary>
    public UICardData(IShield shield)
    {
        MasterId = shield.MasterShieldId;
        Type = CardType.Shield;
        // Always one entry, which is null when the shield has no break skill, so readers of Skills
        // must allow for null.
        Skills = [shield.BreakSkill];
        BaseId = shield.BaseId;
        Name = shield.Name;
        MaxLife = shield.MaxLife;
        Rarity = shield.Rarity;
        ExpansionId = shield.ExpansionId;
        CardEffect = shield.CardEffect;
        Sprite = shield.Sprite;
        Illustrator = shield.Illustrator;
        Description = shield.Description;
        CraftPoints = shield.CraftPoints;
        RecycleCrystal = shield.RecycleCrystal;
        RecyclePoints = shield.RecyclePoints;
        Recyclable = shield.Recyclable;
        Craftable = shield.Craftable;
        Speech = shield.Speech;
        RateTotal = shield.RateTotal;
        RateAverage = shield.RateAverage;
        OverrideCardImageId = shield.OverrideCardImageId;
        IsBeginner = shield.IsBeginner;
    }

    public int BaseId { get; }

    public int MasterId { get; }

    /// <summary>
    /// The same number under the name that IShieldAdapter wants; whether it is a card's or a
    /// shield's id depends on Type.
    /// </summary>
    public int MasterShieldId => MasterId;

    public string Name { get; } = "";

    public string Speech { get; } = "";

    public string Description { get; } = "";

    public int? RecycleCrystal { get; }

    public int? RecyclePoints { get; }

    public int? CraftPoints { get; }

    public bool Recyclable { get; }

    public bool Craftable { get; }

    public string Illustrator { get; } = "";

    public string Cv { get; } = "";

    public int Level { get; }

    /// <summary>
    /// Stays 0 for cards, whose life is in MaxHp and Hp.
    /// </summary>
    public int MaxLife { get; }

    public int MaxHp { get; }

    public int Hp { get; }

    public int Atk { get; }

    public int Def { get; }

    public int Agi { get; }

    public int Range { get; }

    public int RevivalSp { get; }

    public int ExpansionId { get; }

    public int Tribe1 { get; }

    public int Tribe2 { get; }

    public CardRarity Rarity { get; }

    public CardType Type { get; }

    public Element Element { get; }

    public CardEffect CardEffect { get; }

    public bool IsBeginner { get; }

    public int? OverrideCardImageId { get; }

    public IReadOnlyList<Skill?> Skills { get; } = [];

    public Sprite? Sprite { get; private set; }

    public int RateTotal { get; set; }

    public float RateAverage { get; set; }

    public int? RankupElementLevel { get; }

    public string RankupParameters { get; } = "";

    /// <summary>Loads the art; always calls back.</summary>
    public void LoadSprite(Action? callback) => GameUtility.LoadCardSprite(Type, MasterId, OverrideCardImageId, loaded =>
    {
        // Stored before the callback runs, so that the callback can already read the new art from
        // Sprite.
        Sprite = loaded;
        callback?.Invoke();
    });

    public bool HasSkillType(SkillType type) => Skills.HasSkillType(type);

    /// <summary>Whether the description of one of the card's own skills contains a text.</summary>
    public bool hasSkillText(string text) =>
        Skills.Any(skill => skill?.Category == SkillCategory.Special && skill.Description.Contains(text, StringComparison.Ordinal));

    /// <summary>
    /// For a shield the list holds just the break skill, so the search covers the same skill as
    /// Shield.HasSkillEffect.
    /// </summary>
    public bool HasSkillEffect(string text, bool matchAllCategory) => Skills.ToArray().HasSkillEffect(text, matchAllCategory);
}
