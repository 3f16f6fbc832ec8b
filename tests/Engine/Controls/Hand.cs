using System.Globalization;
using System.Numerics;

namespace Engine.Tests;

/// <summary>A player's hand on the window of the present stage. Places are given from its middle.</summary>
public static class Hand
{
    /// <summary>
    /// Plays what a hand does: "down 0 0, up 0 0 | move 5 5 | type text | key Enter shift | wheel 0 0 -1 | wait 0.5". A stroke begins the next frame;
    /// "wait" runs as many frames as fit into the seconds.
    /// </summary>
    public static void Play(string script, Action frame)
    {
        foreach (var steps in script.Split(" | "))
        {
            if (steps.StartsWith("wait ", StringComparison.Ordinal))
            {
                Wait(Number(steps.Split(' ')[1]), frame);
                continue;
            }

            foreach (var step in steps.Split(", ", StringSplitOptions.RemoveEmptyEntries))
                Stage.Current.Service<InputQueue>().Post(Read(step));
            frame();
        }
    }

    public static void Wait(float seconds, Action frame)
    {
        for (var frames = (int)MathF.Round(seconds * 60); frames > 0; frames--)
            frame();
    }

    private static InputEvent Read(string step)
    {
        var words = step.Split(' ');
        return words[0] switch
        {
            "type" => new InputEvent(InputKind.Text, Text: step[5..]),
            "compose" => new InputEvent(InputKind.Composition, Text: step[8..]),
            "key" => new InputEvent(InputKind.KeyDown, Key: Enum.Parse<Key>(words[1]), Shift: words.Contains("shift"), Control: words.Contains("control"), IsRepeated: words.Contains("held")),
            "down" => Pointer(InputKind.PointerDown),
            "move" => Pointer(InputKind.PointerMove),
            "up" => Pointer(InputKind.PointerUp),
            "wheel" => Pointer(InputKind.Wheel) with { Amount = Number(words[3]) },
            _ => throw new ArgumentException(step),
        };

        InputEvent Pointer(InputKind kind) => new(kind, new Vector2(360 + Number(words[1]), 640 + Number(words[2])));
    }

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
