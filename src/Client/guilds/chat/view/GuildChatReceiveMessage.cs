/*
 * Adds the writer's level and name, after the base class has filled in the words, age and picture.
 */
using Engine;

/// <summary>Another player's message.</summary>
public sealed class GuildChatReceiveMessage : GuildChatMessageRow
{
    [Fill]
    private Label levelText;

    [Fill]
    private Label nameText;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        levelText.Text = $"{ChatMessage.Level}";
        nameText.Text = ChatMessage.Name;
    }
}
