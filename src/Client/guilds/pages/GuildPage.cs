using Brannock.ScreenManagement;

namespace Game.Guilds;

/// <summary>What the social screen shows of guilds, to a member or to a player without one.</summary>
public abstract class GuildPage : ScreenBase
{
    public const string Tutorial = "GuildTutorialScreen";

    /// <summary>Where the guild's dialogs open.</summary>
    protected ScreenManager rootScreenManager => ScreenManager.RootParentScreenManager()!;

    public void Tutorial_OnClosed(ScreenResultBase result) => GameDatabase.PlayerSettings.FinishGuildTutorial = true;

    protected void ShowTutorialOnce() => SimpleTutorialScreen.ShowOnce(Tutorial, GameDatabase.PlayerSettings.FinishGuildTutorial, Tutorial_OnClosed);
}
