using Brannock.UI;
using Engine;

/// <summary>A row of the chat. By itself it shows no event: so the mark before the unread messages is one.</summary>
public class ChatEventObject : UIBase
{
    protected GuildChatScroller chatScroller;
    protected ChatEventBase? chatEvent;
    private State state;

    public enum State
    {
        None = 0,
        Ok = 1,
        Error = 2,
        Pending = 3,
    }

    public long TimeStamp => chatEvent?.Timestamp ?? 0;

    public bool IsError => state == State.Error;

    private OpacityGroup canvasGroup => field ??= GetComponent<OpacityGroup>() ?? SceneObject.AddComponent<OpacityGroup>();

    public void Initialize(GuildChatScroller chatScroller, ChatEventBase? chatEvent)
    {
        (this.chatScroller, this.chatEvent, state) = (chatScroller, chatEvent, State.None);
        OnInitialize();
    }

    public void SetAlpha(float value, float duration) => canvasGroup.FadeTo(value, duration);

    public void DebugOutput() => Log.Info($"OpenId:{chatEvent?.OpenId} Time:{chatEvent?.LocalTime} TimeStamp:{TimeStamp}");

    /// <summary>Time has passed, which the row may tell.</summary>
    public virtual void OnUpdate()
    {
    }

    public virtual void Ok() => state = State.Ok;

    public virtual void Pending() => state = State.Pending;

    public virtual void Error() => state = State.Error;

    protected virtual void OnInitialize()
    {
    }
}
