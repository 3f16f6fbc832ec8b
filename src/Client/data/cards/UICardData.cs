using Engine;
using Game.Skills;

namespace Game.Cards;

/// <summary>What lists of the collection, of decks and of the shop show of one card or shield.</summary>
public sealed class UICardData : ICardAdapter, IShieldAdapter
{
    /// <summary>How many there are: owned, or given as a reward.</summary>
    public int Num;

    private readonly string description = "";
    private readonly string speech = "";
    private int rateTotal;
    private float rateAverage;
    private readonly int baseId;
    private readonly string name = "";
    private readonly int masterId;
    private readonly int level;
    private readonly int maxLife;
    private readonly int maxHP;
    private readonly int hp;
    private readonly int atk;
    private readonly int def;
    private readonly int agi;
    private readonly int range;
    private readonly int revivalSp;
    private readonly int tribe1;
    private readonly int tribe2;
    private readonly CardRarity rarity;
    private readonly Element element;
    private readonly CardType type;
    private readonly CardEffect cardEffect;
    private readonly bool isBeginner;
    private readonly int? overrideCardImageId;
    private readonly IReadOnlyList<Skill?> skills = [];
    private Sprite? sprite;
    private readonly int? craftPoints;
    private readonly int? recycleCrystal;
    private readonly int? recyclePoints;
    private readonly bool recyclable;
    private readonly bool craftable;
    private readonly int expansionId;
    private readonly string illustrator = "";
    private readonly string cv = "";
    private readonly int? rankupElementLevel;
    private readonly string rankupParameters = "";

    public UICardData()
    {
    }

    public UICardData(UICardData data)
    {
        Num = data.Num;
        description = data.description;
        speech = data.speech;
        rateTotal = data.rateTotal;
        rateAverage = data.rateAverage;
        baseId = data.baseId;
        name = data.name;
        masterId = data.masterId;
        level = data.level;
        maxLife = data.maxLife;
        maxHP = data.maxHP;
        hp = data.hp;
        atk = data.atk;
        def = data.def;
        agi = data.agi;
        range = data.range;
        revivalSp = data.revivalSp;
        tribe1 = data.tribe1;
        tribe2 = data.tribe2;
        rarity = data.rarity;
        element = data.element;
        type = data.type;
        cardEffect = data.cardEffect;
        isBeginner = data.isBeginner;
        overrideCardImageId = data.overrideCardImageId;
        skills = data.skills;
        sprite = data.sprite;
        craftPoints = data.craftPoints;
        recycleCrystal = data.recycleCrystal;
        recyclePoints = data.recyclePoints;
        recyclable = data.recyclable;
        craftable = data.craftable;
        expansionId = data.expansionId;
        illustrator = data.illustrator;
        cv = data.cv;
        rankupElementLevel = data.rankupElementLevel;
        rankupParameters = data.rankupParameters;
    }

    public UICardData(ICard card)
    {
        description = card.Description;
        speech = card.Speech;
        rateTotal = card.RateTotal;
        rateAverage = card.RateAverage;
        baseId = card.BaseId;
        name = card.Name;
        masterId = card.MasterId;
        level = card.Level;
        maxHP = card.MaxHp;
        hp = card.Hp;
        atk = card.Atk;
        def = card.Def;
        agi = card.Agi;
        range = card.Range;
        revivalSp = card.RevivalSp;
        tribe1 = card.Tribe1;
        tribe2 = card.Tribe2;
        rarity = card.Rarity;
        element = card.Element;
        type = card.Type;
        cardEffect = card.CardEffect;
        isBeginner = card.IsBeginner;
        overrideCardImageId = card.OverrideCardImageId;
        skills = card.Skills;
        sprite = card.Sprite;
        craftPoints = card.CraftPoints;
        recycleCrystal = card.RecycleCrystal;
        recyclePoints = card.RecyclePoints;
        recyclable = card.Recyclable;
        craftable = card.Craftable;
        expansionId = card.ExpansionId;
        illustrator = card.Illustrator;
        cv = card.Cv;
        rankupElementLevel = card.RankupElementLevel;
        rankupParameters = card.RankupParameters;
    }

    public UICardData(IShield shield)
    {
        masterId = shield.MasterShieldId;
        type = CardType.Shield;
        maxLife = shield.MaxLife;
        skills = [shield.BreakSkill];
        baseId = shield.BaseId;
        name = shield.Name;
        rarity = shield.Rarity;
        expansionId = shield.ExpansionId;
        cardEffect = shield.CardEffect;
        sprite = shield.Sprite;
        illustrator = shield.Illustrator;
        description = shield.Description;
        craftPoints = shield.CraftPoints;
        recycleCrystal = shield.RecycleCrystal;
        recyclePoints = shield.RecyclePoints;
        recyclable = shield.Recyclable;
        craftable = shield.Craftable;
        speech = shield.Speech;
        rateTotal = shield.RateTotal;
        rateAverage = shield.RateAverage;
        overrideCardImageId = shield.OverrideCardImageId;
        isBeginner = shield.IsBeginner;
    }

    public int BaseId => baseId;

    public int MasterId => masterId;

    public int MasterShieldId => masterId;

    public string Name => name;

    public string Speech => speech;

    public string Description => description;

    public int? RecycleCrystal => recycleCrystal;

    public int? RecyclePoints => recyclePoints;

    public int? CraftPoints => craftPoints;

    public bool Recyclable => recyclable;

    public bool Craftable => craftable;

    public string Illustrator => illustrator;

    public string Cv => cv;

    public int Level => level;

    public int MaxLife => maxLife;

    public int MaxHp => maxHP;

    public int Hp => hp;

    public int Atk => atk;

    public int Def => def;

    public int Agi => agi;

    public int Range => range;

    public int RevivalSp => revivalSp;

    public int ExpansionId => expansionId;

    public int Tribe1 => tribe1;

    public int Tribe2 => tribe2;

    public CardRarity Rarity => rarity;

    public CardType Type => type;

    public Element Element => element;

    public CardEffect CardEffect => cardEffect;

    public bool IsBeginner => isBeginner;

    public int? OverrideCardImageId => overrideCardImageId;

    public IReadOnlyList<Skill?> Skills => skills;

    public Sprite? Sprite => sprite;

    public int RateTotal
    {
        get => rateTotal;
        set => rateTotal = value;
    }

    public int? RankupElementLevel => rankupElementLevel;

    public float RateAverage
    {
        get => rateAverage;
        set => rateAverage = value;
    }

    public string RankupParameters => rankupParameters;

    /// <summary>Loads the art; always calls back.</summary>
    public void LoadSprite(Action? callback) => GameUtility.LoadCardSprite(type, masterId, overrideCardImageId, loaded =>
    {
        sprite = loaded;
        callback?.Invoke();
    });

    public bool HasSkillType(SkillType type) => skills.HasSkillType(type);

    /// <summary>Whether the description of one of the card's own skills contains a text.</summary>
    public bool hasSkillText(string text) =>
        skills.Any(skill => skill?.Category == SkillCategory.Special && skill.Description.Contains(text, StringComparison.Ordinal));

    public bool HasSkillEffect(string text, bool matchAllCategory) => skills.HasSkillEffect(text, matchAllCategory);
}
