using System.Globalization;
using System.Numerics;

namespace Engine.Tests;

/// <summary>A screen on which one canvas unit is one pixel, with a player's hand. Places are given from the middle of the window.</summary>
public sealed class ControlScreen
{
    private readonly SteppedTime time = new();
    private readonly List<string> heard = [];

    public ControlScreen()
    {
        Stage = new Stage(time);
        new SceneObject("Camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        Canvas = new SceneObject("Canvas");
        Canvas.AddComponent<Canvas>();
    }

    public Stage Stage { get; }

    public SceneObject Canvas { get; }

    /// <summary>What has been said since the last look.</summary>
    public string Heard
    {
        get
        {
            var all = string.Join(", ", heard);
            heard.Clear();
            return all;
        }
    }

    public void Say(string what) => heard.Add(what);

    public SceneObject Make(string name, SceneObject? parent = null, float x = 0, float y = 0, float width = 100, float height = 50)
    {
        var made = new SceneObject(name, parent ?? Canvas);
        made.Transform.IsRect = true;
        made.Transform.SizeDelta = new Vector2(width, height);
        made.Transform.AnchoredPosition = new Vector2(x, y);
        return made;
    }

    /// <summary>
    /// Plays what a hand does: "down 0 0, up 0 0 | move 5 5 | type text | key Enter shift | wheel 0 0 -1 | wait 0.5". A stroke begins the next frame;
    /// "wait" runs as many frames as fit into the seconds.
    /// </summary>
    public void Play(string script)
    {
        foreach (var frame in script.Split(" | "))
        {
            if (frame.StartsWith("wait ", StringComparison.Ordinal))
            {
                Wait(Number(frame.Split(' ')[1]));
                continue;
            }

            foreach (var step in frame.Split(", ", StringSplitOptions.RemoveEmptyEntries))
                Stage.Service<InputQueue>().Post(Read(step));
            Frame();
        }
    }

    public void Wait(float seconds)
    {
        for (var frames = (int)MathF.Round(seconds * 60); frames > 0; frames--)
            Frame();
    }

    private static InputEvent Read(string step)
    {
        var words = step.Split(' ');
        return words[0] switch
        {
            "type" => new InputEvent(InputKind.Text, Text: step[5..]),
            "compose" => new InputEvent(InputKind.Composition, Text: step[8..]),
            "key" => new InputEvent(InputKind.KeyDown, Key: Enum.Parse<Key>(words[1]), Shift: words.Contains("shift"), Control: words.Contains("control")),
            "down" => Pointer(InputKind.PointerDown),
            "move" => Pointer(InputKind.PointerMove),
            "up" => Pointer(InputKind.PointerUp),
            "wheel" => Pointer(InputKind.Wheel) with { Amount = Number(words[3]) },
            _ => throw new ArgumentException(step),
        };

        InputEvent Pointer(InputKind kind) => new(kind, new Vector2(360 + Number(words[1]), 640 + Number(words[2])));
    }

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    private void Frame()
    {
        time.Advance(TimeSpan.FromSeconds(1 / 60.0));
        Stage.Frame();
    }
}
