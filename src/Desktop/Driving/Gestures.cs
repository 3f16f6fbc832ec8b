using System.Collections;
using System.Numerics;
using Engine;

namespace Desktop.Driving;

/// <summary>What a player's hand does with the pointer.</summary>
internal static class Gestures
{
    private const double SecondsBetweenClicks = 0.15;

    /// <summary>Where the pointer was last put.</summary>
    private static Vector2 pointer;

    private static InputQueue Input => Stage.Current.Service<InputQueue>();

    public static IEnumerator Press(string name, double seconds)
    {
        yield return PutDown(name);
        if (seconds > 0)
            yield return Wait.Seconds(seconds);
        yield return Lift();
    }

    /// <summary>Taps where the object is at this moment, whatever covers it or locks the screen, and taps on there as a quick hand does.</summary>
    public static IEnumerator Touch(string name, int count = 1)
    {
        var place = PlaceOf(name);
        for (var i = 0; i < count; i++)
        {
            if (i > 0)
                yield return Wait.Seconds(SecondsBetweenClicks);
            yield return Land(place);
            yield return Lift();
        }
    }

    public static IEnumerator Tap(Vector2 place)
    {
        yield return PutDown(place);
        yield return Lift();
    }

    /// <summary>Taps so fast that all arrives within one frame.</summary>
    public static IEnumerator TapQuickly(string name, int count)
    {
        Vector2 place = default;
        yield return Reach(name, found => place = found);
        ComeFromElsewhere();
        for (var i = 0; i < count; i++)
        {
            Input.Post(new InputEvent(InputKind.PointerDown, place));
            Input.Post(new InputEvent(InputKind.PointerUp, place));
        }

        yield return null;
        yield return null;
    }

    public static IEnumerator PutDown(string name)
    {
        Vector2 place = default;
        yield return Reach(name, found => place = found);
        yield return PutDown(place);
    }

    public static IEnumerator MoveTo(string name, double seconds)
    {
        yield return Steps.AwaitObject(name);
        yield return Move(PlaceOf(name), seconds);
        yield return null;
    }

    public static IEnumerator Lift()
    {
        LetGo();
        yield return null;
        yield return null;
    }

    /// <summary>Lifts without giving the game a frame for it.</summary>
    public static void LetGo() => Input.Post(new InputEvent(InputKind.PointerUp, pointer));

    /// <summary>Drags by canvas units.</summary>
    public static IEnumerator Drag(string name, Vector2 way, double seconds)
    {
        yield return PutDown(name);
        yield return Move(pointer + way * (Display.Current.Height / Canvas.ReferenceSize.Y), seconds);
        yield return Lift();
    }

    public static IEnumerator DragTo(string name, string other, double seconds)
    {
        yield return PutDown(name);
        yield return MoveTo(other, seconds);
        yield return Lift();
    }

    public static IEnumerator Wheel(string name, float steps)
    {
        yield return Reach(name, place => Input.Post(new InputEvent(InputKind.Wheel, place, steps)));
        yield return null;
    }

    /// <summary>So that the next tap counts, and is no double click with the one before.</summary>
    private static void ComeFromElsewhere() => Input.Post(new InputEvent(InputKind.PointerMove));

    private static IEnumerator PutDown(Vector2 place)
    {
        ComeFromElsewhere();
        yield return Land(place);
    }

    private static IEnumerator Land(Vector2 place)
    {
        Input.Post(new InputEvent(InputKind.PointerMove, pointer = place));
        Input.Post(new InputEvent(InputKind.PointerDown, place));
        yield return null;
    }

    /// <summary>Takes some seconds for the way, so that speed matters as it does for a hand.</summary>
    private static IEnumerator Move(Vector2 end, double seconds)
    {
        var (from, start) = (pointer, Stage.Current.Clock.Time);
        for (var part = 0f; part < 1; part = (float)Math.Min(1, (Stage.Current.Clock.Time - start) / seconds))
        {
            Input.Post(new InputEvent(InputKind.PointerMove, Vector2.Lerp(from, end, part)));
            yield return null;
        }

        Input.Post(new InputEvent(InputKind.PointerMove, pointer = end));
    }

    /// <summary>Waits until a control can be touched and leaves its place.</summary>
    private static IEnumerator Reach(string name, Action<Vector2> reached)
    {
        yield return Steps.AwaitObject(name);
        Vector2 place = default;
        string? obstacle = null;
        yield return Steps.Await(() => (obstacle = Visible.Find(name) is { } target ? Visible.Obstacle(target, out place) : "it is gone") is null, () => obstacle!);
        reached(place);
    }

    private static Vector2 PlaceOf(string name) => Visible.CenterOf(name) ?? throw new InvalidOperationException($"{name} is not on the screen");
}
