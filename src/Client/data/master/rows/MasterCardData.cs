/*
 * Holds one row of the card table and gives it out through read-only properties. A row is filled
 * either whole, from a Data struct handed to the constructor, or field by field, by a reader that
 * Deserialize lets write straight into the private struct. The properties then pass on the stored
 * value, apart from texts, which are picked by language or have an empty string put in for null.
 */
using Brannock.Serialization;
using Game.Cards;

namespace Game.Master;

/// <summary>What the game knows of a card before anybody owns or plays it.</summary>
public sealed class MasterCardData : MasterDataEntry
{
    /// <summary>
    /// Has to stay a writable field: Deserialize passes its members as out arguments, which neither
    /// a property nor a readonly field allows.
    /// </summary>
    private Data data;

    /// <summary>
    /// The new() constraint of SerializedMasterData needs this one spelled out, because declaring
    /// the constructor below removes the implicit one.
    /// </summary>
    public MasterCardData()
    {
    }

    public MasterCardData(Data data)
    {
        // Data is a struct, so this copies it whole; later changes to the caller's copy do not
        // reach the row.
        this.data = data;
    }

    public override int EntryId => data.id;

    public int Id => data.id;

    public int Index => data.id;

    /// <summary>The same for all finishes of a card.</summary>
    public int BaseId => data.baseId;

    /// <summary>
    /// Goes through InLanguage on every read instead of keeping the result; either of the two
    /// stored texts can be null.
    /// </summary>
    public string Name => InLanguage(data.name, data.nameEn);

    public string Speech => InLanguage(data.speech, data.speechEn);

    public string Description => InLanguage(data.description, data.descriptionEn);

    public int ExpansionId => data.expansionId;

    public CardRarity Rarity => data.rarity;

    /// <summary>
    /// Null stays apart from 0 here and in the two properties below, so a caller has to handle a
    /// row without a value.
    /// </summary>
    public int? RecycleCrystal => data.recycleCrystal;

    public int? RecyclePoints => data.recyclePoints;

    public int? CraftPoints => data.craftPoints;

    public bool Recyclable => data.recyclable;

    public bool Craftable => data.craftable;

    public CardEffect CardEffect => data.cardEffect;

    public bool IsBeginner => data.isBeginner;

    /// <summary>The card whose picture and portrait are shown in place of its own.</summary>
    public int? OverrideCardImageId => data.overrideCardImageId;

    /// <summary>
    /// A null becomes an empty string, so callers need no null check; Illustrator and
    /// RankupParameters do the same.
    /// </summary>
    public string Cv => data.cv ?? "";

    public string Illustrator => data.illustrator ?? "";

    public CardType Type => data.cardType;

    public Element Element => data.element;

    public int Tribe1 => data.tribe1;

    public int Tribe2 => data.tribe2;

    public int Level => data.level;

    public int Hp => data.hp;

    public int Atk => data.atk;

    public int Def => data.def;

    public int Agi => data.agi;

    public int Range => data.range;

    public int RevivalSp => data.revivalSp;

    /// <summary>The level of its element at which the card ranks up.</summary>
    public int? RankupElementLevel => data.rankupElementLevel;

    /// <summary>What the rank-up adds to HP, AT, DF, AGI and RNG, with commas between.</summary>
    public string RankupParameters => data.rankupParameters ?? "";

    public int? AttackSkillId => data.attackSkillId;

    public int? RestSkillId => data.restSkillId;

    public int? MoveSkillId => data.moveSkillId;

    public int? ShieldBreakSkillId => data.shieldBreakSkillId;

    public int? LeaderBreakSkillId => data.leaderBreakSkillId;

    public int? SkillId1 => data.skillId1;

    public int? SkillId2 => data.skillId2;

    public int? SkillId3 => data.skillId3;

    public int? SkillId4 => data.skillId4;

    /// <summary>
    /// The || chain stops at the first read that returns true, so a call accepts one name at most
    /// and filling a row takes repeated calls; false means that no name was accepted. Some JSON
    /// names differ from their fields: at fills atk, df fills def, rng fills range, element_1 fills
    /// element and display_effect_id fills cardEffect. A new column needs a field in Data and a
    /// read here.
    /// </summary>
    public override bool Deserialize(IJsonReader reader) =>
        reader.Read("card_id", out data.id)
        || reader.Read("base_id", out data.baseId)
        || reader.Read("card_name", out data.name)
        || reader.Read("card_name_en", out data.nameEn)
        || reader.Read("card_speech", out data.speech)
        || reader.Read("card_speech_en", out data.speechEn)
        || reader.Read("card_description", out data.description)
        || reader.Read("card_description_en", out data.descriptionEn)
        || reader.Read("expansion_id", out data.expansionId)
        || reader.Read("rarity", out data.rarity, false)
        || reader.Read("recycle_crystal", out data.recycleCrystal)
        || reader.Read("recycle_point", out data.recyclePoints)
        || reader.Read("craft_point", out data.craftPoints)
        || reader.Read("recyclable", out data.recyclable)
        || reader.Read("craftable", out data.craftable)
        || reader.Read("display_effect_id", out data.cardEffect, false)
        || reader.Read("is_beginner", out data.isBeginner)
        || reader.Read("override_card_image_id", out data.overrideCardImageId)
        || reader.Read("illustrator", out data.illustrator)
        || reader.Read("cv", out data.cv)
        || reader.Read("card_type", out data.cardType, false)
        || reader.Read("element_1", out data.element, false)
        || reader.Read("tribe_1", out data.tribe1)
        || reader.Read("tribe_2", out data.tribe2)
        || reader.Read("level", out data.level)
        || reader.Read("hp", out data.hp)
        || reader.Read("at", out data.atk)
        || reader.Read("df", out data.def)
        || reader.Read("agi", out data.agi)
        || reader.Read("rng", out data.range)
        || reader.Read("revival_sp", out data.revivalSp)
        || reader.Read("rankup_element_level", out data.rankupElementLevel)
        || reader.Read("rankup_parameters", out data.rankupParameters)
        || reader.Read("attack_skill_id", out data.attackSkillId)
        || reader.Read("rest_skill_id", out data.restSkillId)
        || reader.Read("move_skill_id", out data.moveSkillId)
        || reader.Read("shield_break_skill_id", out data.shieldBreakSkillId)
        || reader.Read("leader_break_skill_id", out data.leaderBreakSkillId)
        || reader.Read("skill_id_1", out data.skillId1)
        || reader.Read("skill_id_2", out data.skillId2)
        || reader.Read("skill_id_3", out data.skillId3)
        || reader.Read("skill_id_4", out data.skillId4);

    /// <summary>
    /// The fields are public and writable so that a caller can fill them before handing the struct
    /// to the constructor. Whatever is not set keeps its default: 0, false or null.
    /// </summary>
    public struct Data
    {
        public int id;
        public int baseId;
        public string? name;
        public string? nameEn;
        public string? speech;
        public string? speechEn;
        public string? description;
        public string? descriptionEn;
        public int expansionId;
        public CardRarity rarity;
        public int? recycleCrystal;
        public int? recyclePoints;
        public int? craftPoints;
        public bool recyclable;
        public bool craftable;
        public CardEffect cardEffect;
        public bool isBeginner;
        public int? overrideCardImageId;
        public string? cv;
        public string? illustrator;
        public CardType cardType;
        public Element element;
        public int tribe1;
        public int tribe2;
        public int level;
        public int hp;
        public int atk;
        public int def;
        public int agi;
        public int range;
        public int revivalSp;
        public int? rankupElementLevel;
        /// <summary>
        /// MasterSkillData.CreateRankupSkill accepts five whole numbers split by commas:
        /// "10,0,0,0,1" passes, while the "" that a null turns into splits into one part and yields
        /// no skill.
        /// </summary>
        public string? rankupParameters;
        public int? attackSkillId;
        public int? restSkillId;
        public int? moveSkillId;
        public int? shieldBreakSkillId;
        public int? leaderBreakSkillId;
        public int? skillId1;
        public int? skillId2;
        public int? skillId3;
        public int? skillId4;
    }
}
