/*
 * Each name here serves three times: as the last part of the bundle's name, as the key of the
 * handler in MasterDataManager, and, with an underscore before it, as the name of the text inside
 * the bundle.
 */
namespace Game.Master;

/// <summary>The master tables of the game, under the names of their bundles.</summary>
public static class MasterTypes
{
    public const string Card = "card";
    public const string Shield = "shield";
    public const string Skill = "skill";
    public const string CardVoice = "card_voice";
    public const string CardExpansion = "card_expansion";
    public const string CardTribe1 = "card_tribe_1";
    public const string CardTribe2 = "card_tribe_2";
    public const string CharaImage = "chara_image";
    public const string Dialogue = "dialogue";

    /// <summary>
    /// The row class given here must be the one that MasterDataManager casts to for the same name.
    /// MasterDataFactory keeps this order and throws on a name that is registered twice.
    /// </summary>
    public static void Register(IMasterRegistrator registrator)
    {
        registrator.Register<MasterCardData>(Card, "カード");
        registrator.Register<MasterShielData>(Shield, "シールド");
        registrator.Register<MasterSkillData>(Skill, "スキル");
        registrator.Register<MasterCardVoiceData>(CardVoice, "カードボイス");
        registrator.Register<MasterCardExpansionData>(CardExpansion, "カードエクスパンション");
        registrator.Register<MasterCardTribe1Data>(CardTribe1, "カードトライブ１");
        registrator.Register<MasterCardTribe2Data>(CardTribe2, "カードトライブ２");
        registrator.Register<MasterCharaImageData>(CharaImage, "キャラ画像");
        registrator.Register<MasterDialogueData>(Dialogue, "対話");
    }
}
