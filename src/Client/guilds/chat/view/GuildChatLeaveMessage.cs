/*
 * Writes the name from its event, which must not be null, into a notice of leaving.
 */
using Engine;

public sealed class GuildChatLeaveMessage : ChatEventObject
{
    [Fill]
    private Label leaveMessageText;

    protected override void OnInitialize() => leaveMessageText.Text = $"{chatEvent!.Name}が退室しました";
}
