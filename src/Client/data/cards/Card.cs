/*
 * Joins the fixed master record of a card with the changing values of one copy of it, so that
 * callers read both from one object. Getters pass on to Master or to instanceData and store
 * nothing, so a change made through SetCardData shows at the next read. Skills and voice are
 * settled in the constructor, while pictures are loaded later into the instance's sprite data.
 * ResetParameter puts changed values back, and Clone makes a fresh card that shares pictures and
 * skills with this one.
 */
using Engine;
using Game.Master;
using Game.Skills;

namespace Game.Cards;

/// <summary>A card: what it is by its master record, and how it fares by its instance data.</summary>
public sealed class Card : ICard
{
    private readonly CardInstanceData instanceData;
    /// <summary>
    /// Entries may be null, so the lookups below skip them; whoever walks through Skills must do
    /// the same.
    /// </summary>
    private readonly Skill?[] skills = [];

    public Card()
        : this(new MasterCardData())
    {
    }

    /// <param name="masterData">What the card is.</param>
    /// <param name="instanceData">How it fares; null for a card that has not been played.</param>
    /// <param name="skills">May be shared with others.</param>
    /// <param name="isLoadVoiceMaster">Whether the card can speak.</param>
    public Card(MasterCardData masterData, CardInstanceData? instanceData, IEnumerable<Skill?> skills, bool isLoadVoiceMaster)
    {
        Master = masterData;
        this.instanceData = instanceData ?? CardInstanceData.FromMasterData(masterData, null);
        // An array is kept as it is, without a copy, so a later change to it by the caller shows
        // in this card too; other sequences are read once into a new array.
        this.skills = skills as Skill?[] ?? [.. skills];
        // A card without a voice record still gets an empty CardVoice; Voice stays null only when
        // no voice was asked for.
        if (isLoadVoiceMaster)
            Voice = MasterDataManager.CardVoiceSources.Latest?.GetById(masterData.Id) is { } voice ? new CardVoice(CardVoiceData.FromMasterData(voice)) : new CardVoice();
    }

    public Card(MasterCardData masterData)
    {
        // This short way leaves Skills empty and Voice null, so skill lookups on such a card find
        // nothing.
        Master = masterData;
        instanceData = CardInstanceData.FromMasterData(masterData, null);
    }

    public int BaseId => instanceData.BaseId;

    public int MasterId => instanceData.MasterId;

    public string Name => Master.Name;

    public string Speech => Master.Speech;

    public string Description => Master.Description;

    public int? RecycleCrystal => Master.RecycleCrystal;

    public int? RecyclePoints => Master.RecyclePoints;

    public int? CraftPoints => Master.CraftPoints;

    public bool Recyclable => Master.Recyclable;

    public bool Craftable => Master.Craftable;

    public string Illustrator => Master.Illustrator;

    public string Cv => Master.Cv;

    public int Level => instanceData.Level;

    public int MaxHp => instanceData.MaxHp;

    public int Hp => instanceData.Hp;

    public int Atk => instanceData.Atk;

    public int Def => instanceData.Def;

    public int Agi => instanceData.Agi;

    public int Range => instanceData.Range;

    public int RevivalSp => Master.RevivalSp;

    public int ExpansionId => Master.ExpansionId;

    public int Tribe1 => Master.Tribe1;

    public int Tribe2 => Master.Tribe2;

    public CardRarity Rarity => Master.Rarity;

    public CardType Type => Master.Type;

    public Element Element => Master.Element;

    public CardEffect CardEffect => Master.CardEffect;

    public bool IsBeginner => Master.IsBeginner;

    public int? OverrideCardImageId => Master.OverrideCardImageId;

    public IReadOnlyList<Skill?> Skills => skills;

    public Sprite? Sprite => instanceData.SpriteData.GetSprite(CardSpriteType.Card);

    public int RateTotal { get; set; }

    public int? RankupElementLevel => Master.RankupElementLevel;

    public float RateAverage { get; set; }

    public string RankupParameters => Master.RankupParameters;

    public int Index
    {
        get => instanceData.Index;
        set => instanceData.Index = value;
    }

    public string PlayerOpenId => instanceData.PlayerOpenId;

    public int PlayerBattleId => instanceData.PlayerBattleId;

    public CardCondition Condition => instanceData.Condition;

    public CardImageBase? CardImage => instanceData.CardImage;

    public Sprite? FrameSprite => instanceData.SpriteData.GetSprite(CardSpriteType.Frame);

    public Sprite? ElementSprite => instanceData.SpriteData.GetSprite(CardSpriteType.Element);

    public bool IsActionEnd => instanceData.IsActionEnd;

    public bool IsLock => instanceData.IsLock;

    public CardVoice? Voice { get; }

    public bool IsRemoveCandidate => instanceData.IsRemoveCandidate;

    public bool IsInvalidSkill => instanceData.IsInvalidSkill;

    public bool IsInvalidAttack => instanceData.IsInvalidAttack;

    public bool IsAwake => instanceData.IsAwake;

    public bool IsRankedUp => instanceData.IsRankedUp;

    public MasterCardData Master { get; }

    /// <summary>
    /// A maximum below 1 is enough, whatever Hp says.
    /// </summary>
    public bool IsDead() => Hp < 1 || MaxHp < 1;

    /// <summary>Whether the loads of all the card's pictures have ended.</summary>
    public bool IsLoadSprite() => instanceData.SpriteData.IsLoaded;

    /// <summary>
    /// The callback runs at once, before this method returns, when no picture shows the card or the
    /// picture has its sprite already. Otherwise it is handed on to the picture's load.
    /// </summary>
    public void LoadSprite(Action callback)
    {
        if (CardImage is { } image && !image.CardSprite.Exists())
            image.LoadCard(this, false, callback, true);
        else
            callback();
    }

    public void SetCardData(string key, object? value) => instanceData.SetCardData(key, value);

    public void SetCardImage(CardImageBase? cardImage) => instanceData.SetCardImage(cardImage);

    /// <summary>
    /// Numbers go back to the master record, but the last three flags go back to how the card
    /// entered the battle, or to false where there is no Start. Condition, lock, action end and
    /// skill effects keep their present values. The keys must be spelled exactly as SetCardData
    /// knows them, since it passes over others without an error.
    /// </summary>
    public void ResetParameter()
    {
        SetCardData("hp", Master.Hp);
        SetCardData("max_Hp", Master.Hp);
        SetCardData("at", Master.Atk);
        SetCardData("df", Master.Def);
        SetCardData("agi", Master.Agi);
        SetCardData("rng", Master.Range);
        SetCardData("is_ranked_up", false);
        SetCardData("level", Master.Level);
        SetCardData("is_remove_candidate", false);
        SetCardData("is_invalid_attack", instanceData.Start?.IsInvalidAttack ?? false);
        SetCardData("is_invalid_skill", instanceData.Start?.IsInvalidSkill ?? false);
        SetCardData("is_awake", instanceData.Start?.IsAwake ?? false);
    }

    public Skill[] GetSkillByCategory(SkillCategory category) => [.. Skills.OfType<Skill>().Where(skill => skill.Category == category)];

    public Skill[] GetSkillsByType(SkillType type) => [.. Skills.OfType<Skill>().Where(skill => skill.Type == type)];

    /// <summary>
    /// The first match in the order of the skills, or null; a null entry equals no type.
    /// </summary>
    public Skill? GetSkillByType(SkillType type) => Skills.FirstOrDefault(skill => skill?.Type == type);

    public Skill? GetSkillById(int skillId) => Skills.FirstOrDefault(skill => skill?.Id == skillId);

    /// <summary>
    /// Follows the order of the ids, not of the card's skills. Unknown ids are left out, and an id
    /// given twice brings its skill twice.
    /// </summary>
    public Skill[] GetSkillsById(int[] skillIds) => [.. skillIds.Select(GetSkillById).OfType<Skill>()];

    /// <summary>
    /// Works on the given array, not on the card's own skills, and leaves out one of two rivals:
    /// the normal attack when the break skill can be used, else the break skill. With attack 10 and
    /// break 20, the ids 10, 20, 30 become 20, 30 or 10, 30. Just the first match goes; without a
    /// match the index is -1 and everything stays.
    /// </summary>
    public Skill[] FilterBreakSkill(Skill[] skills, bool canUseBreakSkill)
    {
        var unwanted = Array.FindIndex(skills, skill => skill.Id == (canUseBreakSkill ? Master.AttackSkillId : Master.ShieldBreakSkillId));
        return [.. skills.Where((_, i) => i != unwanted)];
    }

    public bool HasSkillType(SkillType type) => Skills.HasSkillType(type);

    public bool HasSkillEffect(string text, bool searchAllCategory) => skills.HasSkillEffect(text, searchAllCategory);

    /// <summary>
    /// The copy starts from the master record again: battle values, owner, condition, index and
    /// ratings are not carried over. Sprite data and the skill array are shared with this card.
    /// </summary>
    public object Clone() => new Card(Master, CardInstanceData.FromMasterData(Master, instanceData.SpriteData), Skills, true);
}
