using Engine;

/// <summary>What the rows of all messages show: the words, their age and the writer's plate.</summary>
public abstract class GuildChatMessageRow : ChatEventObject
{
    [Fill]
    protected Label timeText;

    [Fill]
    private Label messageText;

    [Fill]
    private Picture charaImage;

    public ChatMessage ChatMessage => (ChatMessage)chatEvent!;

    public override void OnUpdate() => timeText.Text = GameEngine.GetRecentTimeText(ChatMessage.LocalTime);

    protected override void OnInitialize()
    {
        messageText.Text = ChatMessage.Text;
        GameUtility.LoadRankingIconSprite(ChatMessage.PlateId, charaImage.Expect());
        OnUpdate();
    }
}
