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
        numMembersText.Text = guild.NumMembersText;
        Engine.Timer.After(0, () => initCallback?.Invoke(), this);
    }

    public void OnEnterTab() => GuildUtil.LoadOwnGuild(this, guild =>
    {
        followScrollView.Refresh(Watchable(guild));
        numMembersText.Text = guild.NumMembersText;
    });

    private static List<FollowUserData> Watchable(Guild guild)
    {
        List<FollowUserData> members = [.. guild.MembersByRole()];
        members.ForEach(member => member.ShowWatchButton = true);
        return members;
    }
}
