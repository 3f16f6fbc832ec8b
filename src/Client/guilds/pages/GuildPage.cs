using Brannock.ScreenManagement;

namespace Game.Guilds;

/// <summary>What the social screen shows of guilds, to a member or to a player without one.</summary>
public abstract class GuildPage : ScreenBase
{
    /// <summary>Where the guild's dialogs open.</summary>
    protected ScreenManager rootScreenManager => ScreenManager.RootParentScreenManager()!;

    public void Tutorial_OnClosed(ScreenResultBase result)
    {
        GameDatabase.PlayerSettings.FinishGuildTutorial = true;
        GameDatabase.UpdatePlayer();
    }

    protected void ShowTutorialOnce()
    {
        if (!GameDatabase.PlayerSettings.FinishGuildTutorial && !GameDatabase.IsExamination)
            UIManager.Instance?.FrontDialogManager?.DisplayDialog("GuildTutorialScreen", null, ScreenOption.OnScreen, Tutorial_OnClosed);
    }
}
