using Engine;

/// <summary>What the rows of all messages show: the words, their age and the writer's plate.</summary>
public abstract class GuildChatMessageRow : ChatEventObject
{
    [Fill]
    protected Label timeText;

    [Fill]
    private Label messageText;

    [Fill]
    private PlatePicture charaImage;

    public ChatMessage ChatMessage => (ChatMessage)chatEvent!;

    public override void OnUpdate()
    {
        // The game's copy of the server's clock lags a little, so a fresh message may seem to lie ahead.
        var now = ServerTime.Instant(GameEngine.TimestampTimer.Now);
        timeText.Text = GameEngine.GetTimePassedText(ChatMessage.LocalTime < now ? ChatMessage.LocalTime : now);
    }

    protected override void OnInitialize()
    {
        messageText.Text = ChatMessage.Text;
        charaImage.ShowRankingIcon(ChatMessage.PlateId);
        OnUpdate();
    }
}
