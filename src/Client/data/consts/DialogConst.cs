/*
 * Lists the names by which dialogs are asked for, as constants, so that a misspelt name fails to
 * compile instead of failing while the game runs. The constants don't depend on each other, and no
 * two share a value. Most values are the constant's words in Pascal case, but several differ, so
 * take the value from here and don't derive it from the constant's name.
 */
namespace Game.Const;

/// <summary>The names of the dialogs.</summary>
public static class DialogConst
{
    public const string DEV_SECRET = "DevSecretDialog";
    public const string GAME_EXIT_DIALOG = "GameExitDialog";
    public const string SOLO_BATTLE_DIALOG = "SoloBattleDialog";
    public const string PRACTICE_DIALOG = "PracticeDialog";
    public const string CHECKRUNE_DIALOG = "CheckruneDialog";
    /// <summary>
    /// In this group the part follows the word Dialog, as in "VersusBattleDialogTop", while the
    /// matching dialog below ends with it.
    /// </summary>
    public const string VERSUS_BATTLE_DIALOG_TOP = "VersusBattleDialogTop";
    public const string VERSUS_BATTLE_DIALOG_PRIVATE = "VersusBattleDialogPrivate";
    public const string VERSUS_BATTLE_DIALOG_CREATE = "VersusBattleDialogCreate";
    public const string VERSUS_BATTLE_DIALOG_JOIN = "VersusBattleDialogJoin";
    public const string VERSUS_BATTLE_MATCHING_DIALOG = "VersusBattleMatchingDialog";
    public const string MISSION_DIALOG = "MissionDialog";
    public const string CARD_DETAIL_DIALOG = "CardDetailDialog";
    public const string SHIELD_DETAIL_DIALOG = "ShieldDetailDialog";
    public const string STORY_EPISODE_DIALOG = "StoryEpisodeDialog";
    public const string STORY_EXTRA_EPISODE_DIALOG = "StoryExtraEpisodeDialog";
    public const string STORY_EXIT_DIALOG = "StoryExitDialog";
    public const string REWARD_DIALOG = "RewardDialog";
    /// <summary>
    /// The value says more than the constant: "NpcBattleDifficultyDialog", not "NpcDialog".
    /// </summary>
    public const string NPC_DIALOG = "NpcBattleDifficultyDialog";
    public const string RANKING_DIALOG = "RankingDialog";
    public const string RANKING_REGULATION_DIALOG = "RankingRegulationDialog";
    public const string RANKING_TOP_DIALOG = "RankingTopDialog";
    public const string RANKING_MANIAC_DIALOG = "RankingManiacDialog";
    public const string RANKING_ROOKIE_DIALOG = "RankingRookieDialog";
    public const string BATTLE_HISTORY_DIALOG = "BattleHistoryDialog";
    public const string START_AGREEMENT_DIALOG = "StartAgreementDialog";
    /// <summary>
    /// "Username" is one word in the value although the constant splits it, so a conversion by
    /// underscores would give "StartUserNameDialog" and miss.
    /// </summary>
    public const string START_USER_NAME_DIALOG = "StartUsernameDialog";
    public const string START_CONSENT_DIALOG = "StartConsentDialog";
    public const string START_SCREEN_MENU_DIALOG = "StartScreenMenuDialog";
    public const string GALLERY_DIALOG = "GalleryDialog";
    public const string YES_NO_DIALOG = "YesNoDialog";
    public const string OK_DIALOG = "OkDialog";
    public const string DATA_LINKAGE_START_LINK_DIALOG = "DataLinkageStartLinkDialog";
    public const string DATA_LINKAGE_INPUT_DIALOG = "DataLinkageInputDialog";
    public const string DATA_LINKAGE_CONFIRM_INFO_DIALOG = "DataLinkageConfirmInfoDialog";
    /// <summary>
    /// Written with a small w, "Overwrite", whereas the shop's deck dialog has "OverWrite"; an
    /// ordinal comparison tells the two spellings apart.
    /// </summary>
    public const string DATA_LINKAGE_CONFIRM_OVERWRITE_DIALOG = "DataLinkageConfirmOverwriteDialog";
    public const string DATA_LINKAGE_COMPLETE_DIALOG = "DataLinkageCompleteDialog";
    public const string SHOP_ITEM_CONFIRM_DIALOG = "ShopItemConfirmDialog";
    public const string SHOP_ITEM_ALERT_DIALOG = "ShopItemAlertDialog";
    public const string SHOP_ITEM_PURCHASED_DIALOG = "ShopItemPurchasedDialog";
    public const string SHOP_DECK_OVER_WRITE_DIALOG = "ShopDeckOverWriteDialog";
    public const string SHOP_DECK_CONFIRM_DIALOG = "ShopDeckConfirmDialog";
    public const string SHOP_DECK_ALERT_DIALOG = "ShopDeckAlertDialog";
    public const string SHOP_DECK_PURCHASED_DIALOG = "ShopDeckPurchasedDialog";
    public const string SHOP_DECK_DESCRIPTION_DIALOG = "ShopDeckDescriptionDialog";
    /// <summary>
    /// The one value without the word Dialog: "ShopFixedPack". The confirm and alert dialogs of the
    /// same group do carry it, so appending the suffix here would give a different name.
    /// </summary>
    public const string SHOP_FIXED_PACK_DIALOG = "ShopFixedPack";
    public const string SHOP_FIXED_PACK_CONFIRM_DIALOG = "ShopFixedPackConfirmDialog";
    public const string SHOP_FIXED_PACK_ALERT_DIALOG = "ShopFixedPackAlertDialog";
    public const string SERIAL_CODE_CONFIRM_DIALOG = "SerialCodeConfirmDialog";
    public const string BATTLE_CARD_DETAIL_DIALOG = "BattleCardDetailDialog";
    public const string BATTLE_SHIELD_DETAIL_DIALOG = "BattleShieldDetailDialog";
}
