/*
 * Writes the name from its event, which must not be null, into a notice of entering.
 */
using Engine;

public sealed class GuildChatJoinMessage : ChatEventObject
{
    [Fill]
    private Label joinMessageText;

    protected override void OnInitialize() => joinMessageText.Text = $"{chatEvent!.Name}が入室しました";
}
