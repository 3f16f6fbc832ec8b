using System.Collections.Concurrent;

namespace Engine;

/// <summary>Keeps what the player did, in order, until a frame takes it: a slow frame loses nothing.</summary>
public sealed class InputQueue(Stage stage)
{
    private readonly ConcurrentQueue<InputEvent> events = new();

    /// <summary>The stage whose frames take the events.</summary>
    public Stage Stage { get; } = stage;

    public void Post(InputEvent input) => events.Enqueue(input);

    public bool TryTake(out InputEvent input) => events.TryDequeue(out input);
}
