using Engine;
using Game.Master;
using Requests;

namespace Game.Cards;

/// <summary>One card of one player: where it is and how it fares.</summary>
public sealed class CardInstanceData
{
    private const int AllSprites = (int)(CardSpriteType.Card | CardSpriteType.Frame | CardSpriteType.Element);

    private int baseId;
    private int masterId;
    private string playerOpenId = "";
    private int playerBattleId;
    private int index;
    private CardCondition condition;
    private bool isRankedUp;
    private bool hasRankUp;
    private bool isActionEnd;
    private int level;
    private int maxHp;
    private int hp;
    private int atk;
    private int def;
    private int agi;
    private int range;
    private bool isLock;
    private EffectData[]? skillEffects;
    private CardSprite spriteData = new(AllSprites);
    private CardImageBase? cardImage;
    private bool isRemoveCandidate;
    private bool isInvalidSkill;
    private bool isInvalidAttack;
    private bool isAwake;
    private CardInstanceData? startData;

    /// <summary>The same for all finishes of a card.</summary>
    public int BaseId => baseId;

    public int MasterId => masterId;

    /// <summary>The owner; empty outside of battles.</summary>
    public string PlayerOpenId => playerOpenId;

    /// <summary>The owner's number within the battle.</summary>
    public int PlayerBattleId => playerBattleId;

    /// <summary>The place in the deck, from 0.</summary>
    public int Index
    {
        get => index;
        set => index = value;
    }

    public CardCondition Condition => condition;

    public bool IsRankedUp => isRankedUp;

    public bool HasRankUp => hasRankUp;

    public bool IsActionEnd => isActionEnd;

    public int Level => level;

    public int MaxHp => maxHp;

    public int Hp => hp;

    public int Atk => atk;

    public int Def => def;

    public int Agi => agi;

    public int Range => range;

    public bool IsLock => isLock;

    public CardSprite SpriteData => spriteData;

    /// <summary>The picture that shows this card now, if there is one.</summary>
    public CardImageBase? CardImage => cardImage.Exists() ? cardImage : null;

    public bool IsRemoveCandidate => isRemoveCandidate;

    public bool IsInvalidSkill => isInvalidSkill;

    public bool IsInvalidAttack => isInvalidAttack;

    public bool IsAwake => isAwake;

    /// <summary>How the card entered the battle; null outside of battles.</summary>
    public CardInstanceData? Start => startData;

    /// <param name="masterData">What the card starts from.</param>
    /// <param name="sprite">Pictures to share; null for new ones.</param>
    public static CardInstanceData FromMasterData(MasterCardData masterData, CardSprite? sprite) => new()
    {
        spriteData = sprite ?? new CardSprite(AllSprites),
        baseId = masterData.BaseId,
        masterId = masterData.Id,
        condition = CardCondition.InDeck,
        level = masterData.Level,
        maxHp = masterData.Hp,
        hp = masterData.Hp,
        atk = masterData.Atk,
        def = masterData.Def,
        agi = masterData.Agi,
        range = masterData.Range,
    };

    /// <summary>A card as the server tells of it, with its present values and those of the start.</summary>
    public static CardInstanceData FromRequestData(CardRequestData requestData, string openId)
    {
        var card = CreateCardInstance(requestData, requestData.Status?.Turn, openId);
        card.SetStartData(CreateCardInstance(requestData, requestData.Status?.Start, openId));
        return card;
    }

    /// <param name="rd">Says which card it is.</param>
    /// <param name="sd">How it fares; without it all values are 0.</param>
    /// <param name="openId">The owner.</param>
    public static CardInstanceData CreateCardInstance(CardRequestData rd, CardStatusData? sd, string openId)
    {
        sd ??= new CardStatusData();
        return new CardInstanceData
        {
            baseId = rd.BaseId,
            masterId = rd.MasterId,
            playerOpenId = openId,
            playerBattleId = rd.UserId,
            index = rd.Index,
            condition = rd.Condition,
            skillEffects = rd.SkillEffects?.ToArray(),
            isRankedUp = sd.IsRankUp,
            hasRankUp = sd.HasRankUp ?? false,
            isActionEnd = sd.IsActionEnd,
            isLock = sd.IsLock,
            level = sd.Level,
            maxHp = sd.MaxHp,
            hp = sd.Hp,
            atk = sd.Atk,
            def = sd.Def,
            agi = sd.Agi,
            range = sd.Range,
            isRemoveCandidate = sd.IsRemoveCandidate,
            isInvalidSkill = sd.IsInvalidSkill,
            isInvalidAttack = sd.IsInvalidAttack,
            isAwake = sd.IsAwake,
        };
    }

    public void SetStartData(CardInstanceData start) => startData = start;

    /// <inheritdoc cref="ICard.SetCardData"/>
    public void SetCardData(string key, object? value)
    {
        switch (key)
        {
            case "hp":
                hp = As<int>(key, value);
                break;
            case "max_Hp":
                maxHp = As<int>(key, value);
                hp = Math.Min(hp, maxHp);
                break;
            case "at":
                atk = As<int>(key, value);
                break;
            case "df":
                def = As<int>(key, value);
                break;
            case "agi":
                agi = As<int>(key, value);
                break;
            case "rng":
                range = As<int>(key, value);
                break;
            case "level":
                level = As<int>(key, value);
                break;
            case "condition":
                condition = As<CardCondition>(key, value);
                break;
            case "is_lock":
                isLock = As<bool>(key, value);
                break;
            case "is_action_end":
                isActionEnd = As<bool>(key, value);
                break;
            case "is_awake":
                isAwake = As<bool>(key, value);
                break;
            case "is_ranked_up":
                isRankedUp = As<bool>(key, value);
                break;
            case "is_remove_candidate":
                isRemoveCandidate = As<bool>(key, value);
                break;
            case "is_invalid_skill":
                isInvalidSkill = As<bool>(key, value);
                break;
            case "is_invalid_attack":
                isInvalidAttack = As<bool>(key, value);
                break;
            case "skill_effects":
                skillEffects = (EffectData[]?)value;
                break;
        }
    }

    public void SetCardImage(CardImageBase? image) => cardImage = image;

    private static T As<T>(string key, object? value) =>
        value is T fitting ? fitting : throw new InvalidCastException($"\"{key}\" of a card takes a {typeof(T).Name}, not {value ?? "nothing"}.");
}
