using Engine;

/// <summary>A row of boxes that takes a code digit by digit.</summary>
public sealed class NumberDisplayController : Component
{
    private readonly ObservableValue<bool> isAvailable = new(false);

    private LinkedList<NumberDisplayComponent> components = [];
    private LinkedListNode<NumberDisplayComponent>? current;

    /// <summary>The boxes in their order; at least one.</summary>
    [Fill]
    public List<NumberDisplayComponent> DisplayComponents { get; set; } = [];

    /// <summary>Whether the box that takes the next digit blinks.</summary>
    [Fill]
    public bool Blink { get; set; }

    /// <summary>Whether a digit may take another one's place.</summary>
    [Fill]
    public bool CanOverride { get; set; }

    /// <summary>Whether the code is complete.</summary>
    public ReadOnlyValue<bool> IsAvailable => isAvailable;

    /// <summary>The box that takes the next digit.</summary>
    public LinkedListNode<NumberDisplayComponent> Current => current ??= First;

    public LinkedListNode<NumberDisplayComponent> First => components.First!;

    public LinkedListNode<NumberDisplayComponent> Last => components.Last!;

    public LinkedListNode<NumberDisplayComponent>? Next => Current.Next;

    public LinkedListNode<NumberDisplayComponent>? Previous => Current.Previous;

    public bool IsFirst => Current == First;

    public bool IsLast => Current == Last;

    public void Initialize(NumberInputUI.Settings settings)
    {
        components = new LinkedList<NumberDisplayComponent>(DisplayComponents);
        current = null;
        Refresh();
    }

    /// <summary>Puts a digit into the current box and goes on to the next one.</summary>
    public void SetText(string text)
    {
        if (!CanOverride && !Current.Value.IsEmpty)
            return;
        Current.Value.SetText(text);
        MoveNext();
        Refresh();
    }

    public void MoveNext() => current = Next ?? Current;

    public void MovePrevious() => current = Previous ?? Current;

    /// <summary>Empties all boxes; the first one is then the current one.</summary>
    public void ClearAll()
    {
        foreach (var box in components)
        {
            box.Clear();
            box.StopBlink();
        }

        current = null;
        Refresh();
    }

    /// <summary>Takes the last digit back.</summary>
    public void ClearLast()
    {
        if (Current.Value.IsEmpty || !IsLast)
        {
            if (Blink)
                Current.Value.StopBlink();
            MovePrevious();
        }

        Current.Value.Clear();
        Refresh();
    }

    /// <summary>The texts of all boxes; those of empty ones are empty.</summary>
    public string[] GetResult() => [.. components.Select(box => box.GetText())];

    private void Refresh()
    {
        if (Blink && Current.Value.IsEmpty)
            Current.Value.StartBlink();
        isAvailable.Value = components.All(box => !box.IsEmpty);
    }
}
