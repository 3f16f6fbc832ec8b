/*
 * Holds the values of one copy of a card that can change during play. FromMasterData fills them
 * from the tables for a card outside of battle, while FromRequestData builds two instances from
 * the server's data, one for the present and one kept in Start. From then on, changes by name go
 * through SetCardData, which checks the type of the value before it stores it. Card wraps an
 * instance and reads through it, so both see the same state.
 */
using Engine;
using Game.Master;
using Requests;

namespace Game.Cards;

/// <summary>One card of one player: where it is and how it fares.</summary>
public sealed class CardInstanceData
{
    /// <summary>
    /// The flags joined by bitwise or, so that one number asks for card, frame and element pictures
    /// together.
    /// </summary>
    private const int AllSprites = (int)(CardSpriteType.Card | CardSpriteType.Frame | CardSpriteType.Element);

    private EffectData[]? skillEffects;
    /// <summary>
    /// May outlive the picture it points to; read it through CardImage, which checks that first.
    /// </summary>
    private CardImageBase? cardImage;

    /// <summary>The same for all finishes of a card.</summary>
    public int BaseId { get; private set; }

    public int MasterId { get; private set; }

    /// <summary>The owner; empty outside of battles.</summary>
    public string PlayerOpenId { get; private set; } = "";

    /// <summary>The owner's number within the battle.</summary>
    public int PlayerBattleId { get; private set; }

    /// <summary>The place in the deck, from 0.</summary>
    public int Index { get; set; }

    public CardCondition Condition { get; private set; }

    public bool IsRankedUp { get; private set; }

    /// <summary>
    /// Comes from the server's status, where a missing answer counts as false; SetCardData has no
    /// key for it.
    /// </summary>
    public bool HasRankUp { get; private set; }

    public bool IsActionEnd { get; private set; }

    public int Level { get; private set; }

    public int MaxHp { get; private set; }

    public int Hp { get; private set; }

    public int Atk { get; private set; }

    public int Def { get; private set; }

    public int Agi { get; private set; }

    public int Range { get; private set; }

    public bool IsLock { get; private set; }

    /// <summary>
    /// Server cards keep this default, so the present instance and its Start each have sprite data
    /// of their own; FromMasterData can put shared pictures here instead.
    /// </summary>
    public CardSprite SpriteData { get; private set; } = new(AllSprites);

    /// <summary>The picture that shows this card now, if there is one.</summary>
    public CardImageBase? CardImage => cardImage.Exists() ? cardImage : null;

    public bool IsRemoveCandidate { get; private set; }

    public bool IsInvalidSkill { get; private set; }

    public bool IsInvalidAttack { get; private set; }

    public bool IsAwake { get; private set; }

    /// <summary>How the card entered the battle; null outside of battles.</summary>
    public CardInstanceData? Start { get; private set; }

    /// <param name="masterData">What the card starts from.</param>
    /// <param name="sprite">Pictures to share; null for new ones.</param>
    public static CardInstanceData FromMasterData(MasterCardData masterData, CardSprite? sprite) => new()
    {
        SpriteData = sprite ?? new CardSprite(AllSprites),
        BaseId = masterData.BaseId,
        MasterId = masterData.Id,
        Condition = CardCondition.InDeck,
        Level = masterData.Level,
        MaxHp = masterData.Hp,
        Hp = masterData.Hp,
        Atk = masterData.Atk,
        Def = masterData.Def,
        Agi = masterData.Agi,
        Range = masterData.Range,
    };

    /// <summary>A card as the server tells of it, with its present values and those of the start.</summary>
    public static CardInstanceData FromRequestData(CardRequestData requestData, string openId)
    {
        // The identity is the same in both instances and only the status differs: Turn here, Start
        // in the next step. Without a status both are still made, so Start is not null for a card
        // from the server.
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
            BaseId = rd.BaseId,
            MasterId = rd.MasterId,
            PlayerOpenId = openId,
            PlayerBattleId = rd.UserId,
            Index = rd.Index,
            Condition = rd.Condition,
            skillEffects = rd.SkillEffects?.ToArray(),
            IsRankedUp = sd.IsRankUp,
            HasRankUp = sd.HasRankUp ?? false,
            IsActionEnd = sd.IsActionEnd,
            IsLock = sd.IsLock,
            Level = sd.Level,
            MaxHp = sd.MaxHp,
            Hp = sd.Hp,
            Atk = sd.Atk,
            Def = sd.Def,
            Agi = sd.Agi,
            Range = sd.Range,
            IsRemoveCandidate = sd.IsRemoveCandidate,
            IsInvalidSkill = sd.IsInvalidSkill,
            IsInvalidAttack = sd.IsInvalidAttack,
            IsAwake = sd.IsAwake,
        };
    }

    /// <summary>
    /// Keeps the reference, so it must be another instance than this one; otherwise the start
    /// values would move along with the present ones.
    /// </summary>
    public void SetStartData(CardInstanceData start) => Start = start;

    /// <inheritdoc cref="ICard.SetCardData"/>
    public void SetCardData(string key, object? value)
    {
        // Keys are compared exactly, capitals included: "max_Hp" is known, "max_hp" is not. An
        // unknown key changes nothing and raises no error.
        switch (key)
        {
            case "hp":
                Hp = As<int>(key, value);
                break;
            // Lowering the maximum takes Hp down with it, but raising it does not heal: with Hp 5,
            // a maximum of 3 leaves Hp 3, and a later maximum of 8 still leaves 3. The "hp" key
            // stores its value without this comparison.
            case "max_Hp":
                MaxHp = As<int>(key, value);
                Hp = Math.Min(Hp, MaxHp);
                break;
            case "at":
                Atk = As<int>(key, value);
                break;
            case "df":
                Def = As<int>(key, value);
                break;
            case "agi":
                Agi = As<int>(key, value);
                break;
            case "rng":
                Range = As<int>(key, value);
                break;
            case "level":
                Level = As<int>(key, value);
                break;
            // Needs the enum value itself; a boxed int of the same number is refused.
            case "condition":
                Condition = As<CardCondition>(key, value);
                break;
            case "is_lock":
                IsLock = As<bool>(key, value);
                break;
            case "is_action_end":
                IsActionEnd = As<bool>(key, value);
                break;
            case "is_awake":
                IsAwake = As<bool>(key, value);
                break;
            case "is_ranked_up":
                IsRankedUp = As<bool>(key, value);
                break;
            case "is_remove_candidate":
                IsRemoveCandidate = As<bool>(key, value);
                break;
            case "is_invalid_skill":
                IsInvalidSkill = As<bool>(key, value);
                break;
            case "is_invalid_attack":
                IsInvalidAttack = As<bool>(key, value);
                break;
            case "skill_effects":
                // Null is allowed here, unlike for the other keys; any other type makes the cast
                // throw.
                skillEffects = (EffectData[]?)value;
                break;
        }
    }

    public void SetCardImage(CardImageBase? image) => cardImage = image;

    /// <summary>
    /// Nothing is converted, so the boxed type must fit exactly: for "hp" an int 5 passes, while a
    /// long 5, the text "5" or null throws. The error comes before the assignment, so the old value
    /// stays.
    /// </summary>
    private static T As<T>(string key, object? value) =>
        value is T fitting ? fitting : throw new InvalidCastException($"\"{key}\" of a card takes a {typeof(T).Name}, not {value ?? "nothing"}.");
}
