namespace Engine;

/// <summary>Knows which component the keyboard speaks to, and which keys went down.</summary>
public sealed class Keyboard
{
    private readonly Stage stage;
    private readonly long[] pressedFrames = new long[Enum.GetValues<Key>().Length];
    private readonly bool[] held = new bool[Enum.GetValues<Key>().Length];
    private IKeyboardHandler? focus;

    public Keyboard(Stage stage)
    {
        this.stage = stage;
        stage.Service<InputQueue>().Add(Hear);
    }

    /// <summary>The component that gets all keys and texts first. The one before has heard that it lost the focus when the assignment returns.</summary>
    public IKeyboardHandler? Focus
    {
        get => focus;
        set
        {
            if (ReferenceEquals(focus, value))
                return;
            var before = focus;
            focus = value;
            if (before.Exists())
                before.FocusLost();
            if (ReferenceEquals(focus, value))
                value?.FocusGained();
        }
    }

    /// <summary>Whether a key went down in this frame and nobody has used it up.</summary>
    public bool WasPressed(Key key) => pressedFrames[(int)key] == stage.Clock.FrameCount;

    public bool IsHeld(Key key) => held[(int)key];

    private bool Hear(InputEvent input)
    {
        if (input.Kind is not (InputKind.KeyDown or InputKind.KeyUp or InputKind.Text or InputKind.Composition))
            return false;
        if (input.Kind is InputKind.KeyDown or InputKind.KeyUp)
            held[(int)input.Key] = input.Kind == InputKind.KeyDown;
        if (focus is Component { IsRunning: false } or Component { IsDestroyed: true })
            Focus = null;
        if (focus?.Take(input) == true)
            return true;
        if (input is { Kind: InputKind.KeyDown, IsRepeated: false })
            pressedFrames[(int)input.Key] = stage.Clock.FrameCount;
        return false;
    }
}
