/*
 * Holds the names by which states are asked for, each value being its constant in Pascal case, so
 * TOP_SCREEN_STATE is "TopScreenState". Renaming a state means changing its value here too.
 */
namespace Game.Const;

/// <summary>The names of states that others ask for.</summary>
public static class StateConst
{
    public const string TOP_SCREEN_STATE = "TopScreenState";
    public const string LOADING_STATE = "LoadingState";
    public const string DOWNLOAD_STATE = "DownloadState";
    public const string MENU_STATE = "MenuState";
    public const string STORY_STATE = "StoryState";
    public const string OPENING_STATE = "OpeningState";
    public const string BATTLE_PREPARE_STATE = "BattlePrepareState";
    public const string BATTLE_STATE = "BattleState";
}
