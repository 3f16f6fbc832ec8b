/*
 * Hosts the follow list and the guild screen in an inner screen manager and switches between them
 * when a toggle is touched. The handler also records the chosen page in page_type, from which the
 * tutorial button picks the matching help.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Guilds;
using Game.Social.Follow;

namespace Game.Social;

/// <summary>The footer's way to other players: it shows either the follows or the guild inside itself.</summary>
public sealed class SocialScreen : ScreenBase
{
    private const int FollowPage = 1;
    private const int GuildPage = 2;

    private int page_type = FollowPage;

    [Fill]
    private ScreenManager socialScreenManager;

    [Fill]
    private ToggleGroupBase toggleGroup;

    [Fill]
    private ButtonBase tutorialButton;

    public override void StartLoading(ScreenData screenData)
    {
        FinishLoading();
        toggleGroup.OnActiveToggleTouched += ToggleGroup_OnActiveToggleChanged;
        tutorialButton.SetClickCallback(onTutorialButtonClicked);
    }

    private void ToggleGroup_OnActiveToggleChanged(ToggleBase toggle)
    {
        // Toggles are told apart by their object names, so renaming one in the scene breaks its
        // page; any other name is ignored.
        if (toggle.Name == "Follow")
        {
            page_type = FollowPage;
            // When the list is already in view, touching its toggle refreshes it instead of
            // opening it again.
            if (socialScreenManager.ActiveScreen is FollowScreen follows)
                follows.Reload();
            else
                socialScreenManager.ChangeScreen("FollowScreen", ScreenOption.None);
        }
        else if (toggle.Name == "Guild")
        {
            page_type = GuildPage;
            // Without a known guild id, the id is updated first and the guild screen opens from
            // the callback.
            if (GameDatabase.Player.GuildId is null)
                GuildUtil.UpdateGuildId(() => GuildUtil.EnsureGuildScreen(socialScreenManager), true);
            else
                GuildUtil.EnsureGuildScreen(socialScreenManager);
        }
    }

    private void onTutorialButtonClicked() => SimpleTutorialScreen.Show(page_type == FollowPage ? FollowScreen.Tutorial : GuildMainScreen.Tutorial);
}
