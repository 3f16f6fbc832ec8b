/*
 * Forwards the card interface to the bound Card, so a unit can be passed wherever a card is
 * expected and reads the card's present values instead of copies. Bind in the other half of the
 * class sets Card, and the forwarding members need that to have happened first. Two writers do
 * more than forward: SetCardData redraws the numbers and ResetParameter turns the picture. A few
 * members answer with fixed values without asking the card.
 */
using Engine;
using Game.Cards;
using Game.Master;
using Game.Skills;

namespace Game.Battle;

// A unit stands in for its card wherever one is asked for.
public partial class Unit
{
    public int Index
    {
        get => Card.Index;
        set => Card.Index = value;
    }

    public string UnitName => Card.Name;

    string ICardAdapter.Name => Card.Name;

    public string PlayerOpenId => Card.PlayerOpenId;

    public int PlayerBattleId => Card.PlayerBattleId;

    public CardCondition Condition => Card.Condition;

    /// <summary>
    /// Bind points this at the unit's own Face; Unbind clears it only while it is still that Face,
    /// so a picture set since then stays.
    /// </summary>
    public CardImageBase? CardImage => Card.CardImage;

    public bool IsActionEnd => Card.IsActionEnd;

    public bool IsLock => Card.IsLock;

    public CardVoice? Voice => Card.Voice;

    public bool IsRemoveCandidate => Card.IsRemoveCandidate;

    public bool IsInvalidSkill => Card.IsInvalidSkill;

    public bool IsInvalidAttack => Card.IsInvalidAttack;

    public bool IsAwake => Card.IsAwake;

    public bool IsRankedUp => Card.IsRankedUp;

    public MasterCardData Master => Card.Master;

    public int BaseId => Card.BaseId;

    public int MasterId => Card.MasterId;

    public string Speech => Card.Speech;

    public string Description => Card.Description;

    public int? RecycleCrystal => Card.RecycleCrystal;

    public int? RecyclePoints => Card.RecyclePoints;

    public int? CraftPoints => Card.CraftPoints;

    public bool Recyclable => Card.Recyclable;

    public bool Craftable => Card.Craftable;

    public string Illustrator => Card.Illustrator;

    public string Cv => Card.Cv;

    public int Level => Card.Level;

    public int MaxHp => Card.MaxHp;

    public int Hp => Card.Hp;

    public int Atk => Card.Atk;

    public int Def => Card.Def;

    public int Agi => Card.Agi;

    /// <summary>
    /// PlayBlow lunges at a range of 1 and launches a shot from 2 upwards.
    /// </summary>
    public int Range => Card.Range;

    public int RevivalSp => Card.RevivalSp;

    public int ExpansionId => Card.ExpansionId;

    public int Tribe1 => Card.Tribe1;

    public int Tribe2 => Card.Tribe2;

    public CardRarity Rarity => Card.Rarity;

    public CardType Type => Card.Type;

    public Element Element => Card.Element;

    public CardEffect CardEffect => Card.CardEffect;

    public bool IsBeginner => Card.IsBeginner;

    public int? OverrideCardImageId => Card.OverrideCardImageId;

    public IReadOnlyList<Skill?> Skills => Card.Skills;

    public Sprite? Sprite => Card.Sprite;

    public int? RankupElementLevel => Card.RankupElementLevel;

    public string RankupParameters => Card.RankupParameters;

    public Sprite? FrameSprite => null;

    public Sprite? ElementSprite => null;

    /// <summary>
    /// Reads as 0 and drops what is written, so a value set here never reaches the card.
    /// </summary>
    public int RateTotal
    {
        get => 0;
        set { }
    }

    public float RateAverage
    {
        get => 0;
        set { }
    }

    /// <summary>
    /// The card is written first because ShowParameters reads the values back through it. Only the
    /// numbers and the gauge follow; tint and fallen state wait for CheckActionEnd or
    /// UpdateUnitCondition.
    /// </summary>
    public void SetCardData(string key, object? value)
    {
        Card.SetCardData(key, value);
        ShowParameters();
    }

    /// <summary>
    /// Starts the hop and turn to the front but leaves the numbers as drawn; Revival calls
    /// UpdateUnit straight afterwards to refresh them.
    /// </summary>
    public void ResetParameter()
    {
        Card.ResetParameter();
        PlaySummonTween();
    }

    public bool IsDead() => Card.IsDead();

    public void LoadSprite(Action callback) => Card.LoadSprite(callback);

    public void SetCardImage(CardImageBase? cardImage) => Card.SetCardImage(cardImage);

    public Skill[] GetSkillByCategory(SkillCategory category) => Card.GetSkillByCategory(category);

    public Skill[] GetSkillsByType(SkillType type) => Card.GetSkillsByType(type);

    public Skill? GetSkillByType(SkillType type) => Card.GetSkillByType(type);

    public Skill? GetSkillById(int skillId) => Card.GetSkillById(skillId);

    public Skill[] GetSkillsById(int[] skillIds) => Card.GetSkillsById(skillIds);

    public Skill[] FilterBreakSkill(Skill[] skills, bool canUseBreakSkill) => Card.FilterBreakSkill(skills, canUseBreakSkill);

    /// <summary>
    /// Answers without asking the card; GetSkillsByType does ask it.
    /// </summary>
    public bool HasSkillType(SkillType type) => false;

    public bool HasSkillEffect(string text, bool searchAllCategory) => false;

    /// <summary>A unit without a card.</summary>
    public object Clone() => new Unit();
}
