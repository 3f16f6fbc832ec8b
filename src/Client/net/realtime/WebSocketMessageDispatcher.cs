using Brannock.Relay;
using Engine;

namespace Brannock.Network.WebSocket;

/// <summary>Brings received messages to the main thread, all of them in the order in which they came.</summary>
public sealed class WebSocketMessageDispatcher : Component
{
    private static volatile WebSocketMessageDispatcher? instance;

    private readonly Lock queueLock = new();
    private readonly Queue<MessageEntry> messages = new();

    /// <summary>Must have been called before the first message can come.</summary>
    public static void CreateInstanceIfNeeded()
    {
        if (instance.Exists())
            return;
        instance = Stage.Current.FindComponent<WebSocketMessageDispatcher>()
            ?? new SceneObject(nameof(WebSocketMessageDispatcher)).AddComponent<WebSocketMessageDispatcher>();
    }

    /// <summary>Lets a message be handled with the next frame, or still with this one if it is the main thread that adds it while it handles others.</summary>
    public static void Add(Action<RelayMessage> callback, RelayMessage message)
    {
        if (instance is not { } dispatcher)
            return;
        lock (dispatcher.queueLock)
            dispatcher.messages.Enqueue(new MessageEntry(callback, message));
    }

    protected override void OnCreated()
    {
        if (instance.Exists() && instance != this)
        {
            Log.Error("[WebSocketMessageDispatcher]: Multiple instances detected!");
            return;
        }

        instance = this;
        Stage.Current.Scenes.Keep(SceneObject);
    }

    protected override void OnUpdated()
    {
        // Held throughout, so that a connection cannot keep this frame from ending.
        lock (queueLock)
        {
            while (messages.TryDequeue(out var entry))
            {
                try
                {
                    entry.Callback(entry.JsonData);
                }
                catch (Exception error)
                {
                    Log.Failure("Message of a channel", error);
                }
            }
        }
    }

    private readonly record struct MessageEntry(Action<RelayMessage> Callback, RelayMessage JsonData);
}
