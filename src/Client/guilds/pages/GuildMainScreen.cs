/*
 * Builds a member's guild page from three tab templates and keeps it transparent until all of them
 * have reported ready. StartLoading fetches the player's guild, and Initialize clones the tabs,
 * waits on a shared countdown, opens the info tab and binds the toggles. After that each change of
 * tab goes through switchTab, which is driven by the name of the touched toggle.
 */
using System.Collections;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;

namespace Game.Guilds;

/// <summary>A member's page, with three tabs. The chat is connected for as long as it is open.</summary>
public sealed class GuildMainScreen : GuildPage
{
    /// <summary>
    /// These names are compared with the toggles' names; a name that matches none of the three
    /// hides all tabs and enters none.
    /// </summary>
    private const string Chat = "Chat";
    private const string Info = "GuildInfo";
    private const string Members = "GuildMember";

    private GuildChatTab guildChatTab;
    private GuildInfoTab guildInfoTab;
    private GuildMemberListTab guildMemberListTab;
    private string? currTabName;

    [Fill]
    private GuildChatTab chatTabTemplate;

    [Fill]
    private GuildInfoTab infoTabTemplate;

    [Fill]
    private GuildMemberListTab memberListTabTemplate;

    [Fill]
    private Transform tabDisplayTransform;

    [Fill]
    private ToggleGroupBase tabButtonGroup;

    [Fill]
    private SceneObject chatBadge;

    public override void StartLoading(ScreenData screenData)
    {
        SetAlpha(0);
        GuildUtil.LoadOwnGuild(this, guild => StartTask(Initialize(guild)), FinishLoading);
        ShowTutorialOnce();
    }

    public void OnToggleClicked(ToggleBase activeToggle) => switchTab(activeToggle.Name);

    /// <summary>
    /// Removes the guild chat room whichever tab is open, since leaving the chat tab does not end
    /// the connection here.
    /// </summary>
    protected override void OnDestroyed() => ChatManager.Instance?.RemoveChatRoom(ChatConst.GUILD_CHAT_ROOM_ID, true);

    private IEnumerator Initialize(Guild guild)
    {
        // Clears the offer badge for a member who is neither master nor sub-master; an admin's
        // badge stays as it is.
        if (!guild.Self!.IsAdmin)
            GameDatabase.Badge.SetBadge(GameBadgeType.GuildOffer, false);
        guildChatTab = GameUtility.MakeClone(chatTabTemplate, tabDisplayTransform)!;
        guildInfoTab = GameUtility.MakeClone(infoTabTemplate, tabDisplayTransform)!;
        guildMemberListTab = GameUtility.MakeClone(memberListTabTemplate, tabDisplayTransform)!;
        // Goes 3, 2, 1, 0 as the tabs call back; a tab that did not call back would keep the page
        // transparent and loading.
        var unready = 3;
        guildChatTab.Initialize(chatBadge, rootScreenManager, () => unready--);
        guildInfoTab.Initialize(rootScreenManager, ScreenManager, guild, () => unready--);
        guildMemberListTab.Initialize(guild, () => unready--);
        yield return Wait.Until(() => unready == 0);
        switchTab(Info);
        tabButtonGroup.OnActiveToggleTouched += OnToggleClicked;
        SetAlpha(1);
        FinishLoading();
    }

    private void switchTab(string tabName)
    {
        // Touching chat while it is already open skips the exit but still runs OnEnterTab below.
        if (currTabName == Chat && tabName != Chat)
            guildChatTab.OnExitTab();
        currTabName = tabName;
        guildChatTab.Show(tabName == Chat);
        guildInfoTab.Show(tabName == Info);
        guildMemberListTab.Show(tabName == Members);
        Action? enter = tabName switch
        {
            Chat => guildChatTab.OnEnterTab,
            Info => guildInfoTab.OnEnterTab,
            Members => guildMemberListTab.OnEnterTab,
            _ => null,
        };
        enter?.Invoke();
    }
}
