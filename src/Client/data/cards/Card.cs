using Engine;
using Game.Master;
using Game.Skills;

namespace Game.Cards;

/// <summary>A card: what it is by its master record, and how it fares by its instance data.</summary>
public sealed class Card : ICard
{
    private readonly CardInstanceData instanceData;
    private readonly MasterCardData masterData;
    private readonly IReadOnlyList<Skill?> skills = [];
    private readonly CardVoice? cardVoice;
    private int starCount;
    private float starAverage;

    public Card()
        : this(new MasterCardData())
    {
    }

    /// <param name="masterData">What the card is.</param>
    /// <param name="instanceData">How it fares; null for a card that has not been played.</param>
    /// <param name="skills">May be shared with others.</param>
    /// <param name="isLoadVoiceMaster">Whether the card can speak.</param>
    public Card(MasterCardData masterData, CardInstanceData? instanceData, IReadOnlyList<Skill?> skills, bool isLoadVoiceMaster)
    {
        this.masterData = masterData;
        this.instanceData = instanceData ?? CardInstanceData.FromMasterData(masterData, null);
        this.skills = skills;
        if (isLoadVoiceMaster)
            cardVoice = MasterDataManager.CardVoiceSources.Latest?.GetById(masterData.Id) is { } voice ? new CardVoice(CardVoiceData.FromMasterData(voice)) : new CardVoice();
    }

    public Card(MasterCardData masterData)
    {
        this.masterData = masterData;
        instanceData = CardInstanceData.FromMasterData(masterData, null);
    }

    public int BaseId => instanceData.BaseId;

    public int MasterId => instanceData.MasterId;

    public string Name => masterData.Name;

    public string Speech => masterData.Speech;

    public string Description => masterData.Description;

    public int? RecycleCrystal => masterData.RecycleCrystal;

    public int? RecyclePoints => masterData.RecyclePoints;

    public int? CraftPoints => masterData.CraftPoints;

    public bool Recyclable => masterData.Recyclable;

    public bool Craftable => masterData.Craftable;

    public string Illustrator => masterData.Illustrator;

    public string Cv => masterData.Cv;

    public int Level => instanceData.Level;

    public int MaxHp => instanceData.MaxHp;

    public int Hp => instanceData.Hp;

    public int Atk => instanceData.Atk;

    public int Def => instanceData.Def;

    public int Agi => instanceData.Agi;

    public int Range => instanceData.Range;

    public int RevivalSp => masterData.RevivalSp;

    public int ExpansionId => masterData.ExpansionId;

    public int Tribe1 => masterData.Tribe1;

    public int Tribe2 => masterData.Tribe2;

    public CardRarity Rarity => masterData.Rarity;

    public CardType Type => masterData.Type;

    public Element Element => masterData.Element;

    public CardEffect CardEffect => masterData.CardEffect;

    public bool IsBeginner => masterData.IsBeginner;

    public int? OverrideCardImageId => masterData.OverrideCardImageId;

    public IReadOnlyList<Skill?> Skills => skills;

    public Sprite? Sprite => instanceData.SpriteData.GetSprite(CardSpriteType.Card);

    public int RateTotal
    {
        get => starCount;
        set => starCount = value;
    }

    public int? RankupElementLevel => masterData.RankupElementLevel;

    public float RateAverage
    {
        get => starAverage;
        set => starAverage = value;
    }

    public string RankupParameters => masterData.RankupParameters;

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

    public CardVoice? Voice => cardVoice;

    public bool IsRemoveCandidate => instanceData.IsRemoveCandidate;

    public bool IsInvalidSkill => instanceData.IsInvalidSkill;

    public bool IsInvalidAttack => instanceData.IsInvalidAttack;

    public bool IsAwake => instanceData.IsAwake;

    public bool IsRankedUp => instanceData.IsRankedUp;

    public MasterCardData Master => masterData;

    public bool IsDead() => Hp < 1 || MaxHp < 1;

    /// <summary>Whether the loads of all the card's pictures have ended.</summary>
    public bool IsLoadSprite() => instanceData.SpriteData.IsLoaded;

    public void LoadSprite(Action callback)
    {
        if (CardImage is { } image && !image.CardSprite.Exists())
            image.LoadCard(this, false, callback, true);
        else
            callback();
    }

    public void SetCardData(string key, object? value) => instanceData.SetCardData(key, value);

    public void SetCardImage(CardImageBase? cardImage) => instanceData.SetCardImage(cardImage);

    public void ResetParameter()
    {
        SetCardData("hp", masterData.Hp);
        SetCardData("max_Hp", masterData.Hp);
        SetCardData("at", masterData.Atk);
        SetCardData("df", masterData.Def);
        SetCardData("agi", masterData.Agi);
        SetCardData("rng", masterData.Range);
        SetCardData("is_ranked_up", false);
        SetCardData("level", masterData.Level);
        SetCardData("is_remove_candidate", false);
        SetCardData("is_invalid_attack", instanceData.Start?.IsInvalidAttack ?? false);
        SetCardData("is_invalid_skill", instanceData.Start?.IsInvalidSkill ?? false);
        SetCardData("is_awake", instanceData.Start?.IsAwake ?? false);
    }

    public Skill[] GetSkillByCategory(SkillCategory category) => [.. skills.OfType<Skill>().Where(skill => skill.Category == category)];

    public Skill[] GetSkillsByType(SkillType type) => [.. skills.OfType<Skill>().Where(skill => skill.Type == type)];

    public Skill? GetSkillByType(SkillType type) => skills.FirstOrDefault(skill => skill?.Type == type);

    public Skill? GetSkillById(int skillId) => skills.FirstOrDefault(skill => skill?.Id == skillId);

    public Skill[] GetSkillsById(int[] skillIds) => [.. skillIds.Select(GetSkillById).OfType<Skill>()];

    public Skill[] FilterBreakSkill(Skill[] skills, bool canUseBreakSkill)
    {
        var unwanted = Array.FindIndex(skills, skill => skill.Id == (canUseBreakSkill ? masterData.AttackSkillId : masterData.ShieldBreakSkillId));
        return [.. skills.Where((_, i) => i != unwanted)];
    }

    public bool HasSkillType(SkillType type) => skills.HasSkillType(type);

    public bool HasSkillEffect(string text, bool searchAllCategory) => skills.HasSkillEffect(text, searchAllCategory);

    public object Clone() => new Card(masterData, CardInstanceData.FromMasterData(masterData, instanceData.SpriteData), skills, true);
}
