/*
 * Lists the guild's members with a watch button on each, and shows their number. Initialize fills
 * the list from the guild it is given; later updates load the guild again and go through Display.
 */
using Brannock.UI;
using Engine;
using Game.Guilds;
using Game.Social.Follow;

/// <summary>What the members are doing, with the way to watch their battles.</summary>
public sealed class GuildMemberListTab : UIBase
{
    [Fill]
    private FollowFixScroller followScrollView;

    [Fill]
    private Label numMembersText;

    public void Initialize(Guild guild, Action? initCallback)
    {
        followScrollView.Initialize(Watchable(guild));
        followScrollView.Follow(() => GuildUtil.LoadOwnGuild(this, guild => Display(guild, isFromFirst: false), isMask: false));
        numMembersText.Text = guild.NumMembersText;
        // Readiness is reported through a timer of zero delay, so a caller must wait for the
        // callback and not rely on Initialize having returned.
        Engine.Timer.After(0, () => initCallback?.Invoke(), this);
    }

    public void OnEnterTab() => GuildUtil.LoadOwnGuild(this, guild => Display(guild, isFromFirst: true));

    private static List<FollowUserData> Watchable(Guild guild)
    {
        List<FollowUserData> members = [.. guild.MembersByRole()];
        // Sets the flag on the member objects themselves, as the new list holds references and not
        // copies.
        members.ForEach(member => member.ShowWatchButton = true);
        return members;
    }

    private void Display(Guild guild, bool isFromFirst)
    {
        followScrollView.Refresh(Watchable(guild), isFromFirst);
        numMembersText.Text = guild.NumMembersText;
    }
}
