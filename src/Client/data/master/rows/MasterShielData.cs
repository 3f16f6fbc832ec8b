/*
 * Holds one row of the shield table, much like MasterCardData but with its values in private
 * fields of the class itself. Deserialize is what fills them; there is no constructor that takes
 * values, so a new row starts with 0, false and null. The properties are read-only and pass the
 * fields on, except that texts go through InLanguage or turn null into an empty string.
 */
using Brannock.Serialization;
using Game.Cards;

namespace Game.Master;

/// <summary>What the game knows of a shield before anybody owns or plays it.</summary>
public sealed class MasterShielData : MasterDataEntry
{
    /// <summary>
    /// None of these fields may become readonly, because Deserialize passes them as out arguments.
    /// </summary>
    private int id;
    private int baseId;
    private string? name;
    private string? nameEn;
    private string? description;
    private string? descriptionEn;
    private int expansionId;
    private CardRarity rarity;
    private int? recycleCrystal;
    private int? recyclePoint;
    private int? craftPoint;
    private bool recyclable;
    private bool craftable;
    private CardEffect cardEffect;
    private bool isBeginner;
    private int? overrideCardImageId;
    private string? speech;
    private string? speechEn;
    private string? illustrator;
    private int life;
    private int? breakSkillId;

    public override int EntryId => id;

    public int Id => id;

    /// <summary>
    /// Equal to Id, and no position in the table.
    /// </summary>
    public int Index => id;

    /// <summary>The same for all finishes of a shield.</summary>
    public int BaseId => baseId;

    /// <summary>
    /// Picked anew on each read, as nothing is cached here.
    /// </summary>
    public string Name => InLanguage(name, nameEn);

    public string Description => InLanguage(description, descriptionEn);

    public int ExpansionId => expansionId;

    public CardRarity Rarity => rarity;

    /// <summary>
    /// Null is kept apart from 0, here and in the two below.
    /// </summary>
    public int? RecycleCrystal => recycleCrystal;

    public int? RecyclePoint => recyclePoint;

    public int? CraftPoint => craftPoint;

    public bool Recyclable => recyclable;

    public bool Craftable => craftable;

    public CardEffect CardEffect => cardEffect;

    public bool IsBeginner => isBeginner;

    /// <summary>The shield whose picture is shown in place of its own.</summary>
    public int? OverrideCardImageId => overrideCardImageId;

    public string Speech => InLanguage(speech, speechEn);

    public string Illustrator => illustrator ?? "";

    /// <summary>The life of a whole shield.</summary>
    public int Life => life;

    /// <summary>The skill that its breaking sets off.</summary>
    public int? BreakSkillId => breakSkillId;

    /// <summary>
    /// Ends at the first read that returns true, so a call accepts one name at most and a row takes
    /// repeated calls. Some names differ from their fields: override_shield_image_id fills
    /// overrideCardImageId, and display_effect_id fills cardEffect.
    /// </summary>
    public override bool Deserialize(IJsonReader reader) =>
        reader.Read("shield_id", out id)
        || reader.Read("base_id", out baseId)
        || reader.Read("shield_name", out name)
        || reader.Read("shield_name_en", out nameEn)
        || reader.Read("shield_description", out description)
        || reader.Read("shield_description_en", out descriptionEn)
        || reader.Read("expansion_id", out expansionId)
        || reader.Read("rarity", out rarity, false)
        || reader.Read("recycle_crystal", out recycleCrystal)
        || reader.Read("recycle_point", out recyclePoint)
        || reader.Read("craft_point", out craftPoint)
        || reader.Read("recyclable", out recyclable)
        || reader.Read("craftable", out craftable)
        || reader.Read("display_effect_id", out cardEffect, false)
        || reader.Read("is_beginner", out isBeginner)
        || reader.Read("override_shield_image_id", out overrideCardImageId)
        || reader.Read("shield_speech", out speech)
        || reader.Read("shield_speech_en", out speechEn)
        || reader.Read("illustrator", out illustrator)
        || reader.Read("life", out life)
        || reader.Read("break_skill_id", out breakSkillId);
}
