/*
 * Joins a master record, which clones share, with the state of one shield. The constructor seeds
 * the observable life from the instance data; from then on damage runs through ApplyDamage and
 * SetLife into that value, which subscribers and IsDead read. The art and the picture on screen
 * live in the instance data, and LoadSprite fills the art on demand.
 */
using System.Globalization;
using Engine;
using Game.Const;
using Game.Master;
using Game.Skills;

namespace Game.Cards;

/// <summary>A shield: what it is by its master record, and the life that it has left.</summary>
public sealed class Shield : IShield
{
    /// <summary>
    /// The present life. The Life in instanceData is only the starting value and does not follow
    /// later damage.
    /// </summary>
    private readonly ObservableValue<int> life = new(0);
    private readonly ShieldInstanceData instanceData = new();
    private readonly MasterShielData masterData = new();

    /// <summary>
    /// Leaves an empty master record and a life of 0, so such a shield counts as dead from the
    /// start.
    /// </summary>
    public Shield()
    {
    }

    /// <param name="masterData">What the shield is.</param>
    /// <param name="instanceData">What it starts with; null for a whole shield.</param>
    /// <param name="breakSkill">What its breaking sets off.</param>
    public Shield(MasterShielData masterData, ShieldInstanceData? instanceData, Skill? breakSkill)
    {
        this.masterData = masterData;
        this.instanceData = instanceData ?? ShieldInstanceData.FromMasterData(masterData);
        BreakSkill = breakSkill;
        life.Value = this.instanceData.Life;
    }

    public int BaseId => masterData.BaseId;

    public int MasterShieldId => masterData.Id;

    public string Name => masterData.Name;

    public int MaxLife => masterData.Life;

    public CardRarity Rarity => masterData.Rarity;

    public CardEffect CardEffect => masterData.CardEffect;

    public bool IsBeginner => masterData.IsBeginner;

    public int? OverrideCardImageId => masterData.OverrideCardImageId;

    public Sprite? Sprite => instanceData.Sprite;

    public string Speech => masterData.Speech;

    public string Illustrator => masterData.Illustrator;

    public string Description => masterData.Description;

    public int? CraftPoints => masterData.CraftPoint;

    public int? RecycleCrystal => masterData.RecycleCrystal;

    public int? RecyclePoints => masterData.RecyclePoint;

    public bool Recyclable => masterData.Recyclable;

    public bool Craftable => masterData.Craftable;

    public int ExpansionId => masterData.ExpansionId;

    public int RateTotal { get; set; }

    public float RateAverage { get; set; }

    /// <summary>
    /// Deck.RenumberIndex writes the slot here, and Deck.GetCurrentShield picks the living shield
    /// with the highest value.
    /// </summary>
    public int Index { get; set; }

    public ReadOnlyValue<int> Life => life;

    /// <summary>
    /// Tests for less than 1 because damage may overshoot: a life of 2 less a damage of 5 gives -3.
    /// </summary>
    public bool IsDead => life.Value < 1;

    public Skill? BreakSkill { get; }

    public CardImageBase? CardImage => instanceData.CardImage;

    public bool IsLoadSprite() => instanceData.Sprite.Exists();

    public void SetCardImage(CardImageBase? cardImage) => instanceData.SetCardImage(cardImage);

    public void LoadSprite(Action callback)
    {
        // With the art already there the callback runs before this method returns, so callers
        // cannot count on a delay.
        if (IsLoadSprite())
        {
            callback();
            return;
        }

        // Without a bundle the art stays unset, but the callback still runs so that whoever waits
        // can go on.
        if (GameUtility.GetBundleNameForId(AssetBundleConst.Shields.BundleName, MasterShieldId) is not { } bundle)
        {
            GameLog.ErrorOutput("マスターに設定されているシールド画像が存在しません");
            callback();
            return;
        }

        GameUtility.LoadSpriteOrStandIn(bundle, MasterShieldId.ToString(CultureInfo.InvariantCulture), AssetBundleConst.Shields.FallbackName, sprite =>
        {
            instanceData.Sprite = sprite;
            callback();
        });
    }

    /// <summary>
    /// A break skill without a script counts as no skill at all.
    /// </summary>
    public bool HasSkillType(SkillType type) => BreakSkill is { Script: not null } && BreakSkill.Type == type;

    public bool HasSkillEffect(string text, bool searchAllCategory) => new[] { BreakSkill }.HasSkillEffect(text, searchAllCategory);

    /// <summary>
    /// The nested initializer sets Sprite on the clone's own instance data, so loaded art is not
    /// fetched again. Damage, slot, ratings and card image are not carried over.
    /// </summary>
    public object Clone() =>
        new Shield(masterData, ShieldInstanceData.FromMasterData(masterData), BreakSkill) { instanceData = { Sprite = instanceData.Sprite } };

    public void ApplyDamage(int damage, ICard? atttacker) => SetLife(life.Value - damage);

    public void SetLife(int value) => life.Value = value;
}
