using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Keeps what the player did, in order, until a frame takes it: a slow frame loses nothing.
/// Each event then goes to the listeners, the latest one first, until one has used it up.
/// So an open list takes the Escape key before the screen behind it hears of it.
/// </summary>
public sealed class InputQueue
{
    private readonly ConcurrentQueue<InputEvent> events = new();
    private readonly SafeList<Func<InputEvent, bool>> listeners = [];

    public InputQueue(Stage stage)
    {
        Stage = stage;
        stage.AddStep(FramePhase.Input, Deliver);
    }

    /// <summary>The stage whose frames take the events.</summary>
    public Stage Stage { get; }

    internal bool IsPointerDown { get; private set; }

    /// <summary>May be called from any thread.</summary>
    public void Post(InputEvent input) => events.Enqueue(input);

    /// <param name="listener">Answers true when it has used the event up and nobody else may act on it.</param>
    public void Add(Func<InputEvent, bool> listener) => listeners.Insert(0, listener);

    private void Deliver()
    {
        while (events.TryDequeue(out var input))
        {
            if (input.Kind is InputKind.PointerDown or InputKind.PointerUp)
                IsPointerDown = input.Kind == InputKind.PointerDown;
            foreach (var listener in listeners)
            {
                if (Hear(listener, input))
                    break;
            }
        }
    }

    [SuppressMessage("Design", "CA1031", Justification = "A listener that fails must not cost the others their input.")]
    private static bool Hear(Func<InputEvent, bool> listener, InputEvent input)
    {
        try
        {
            return listener(input);
        }
        catch (Exception error)
        {
            Log.Failure("Input", error);
            return false;
        }
    }
}
