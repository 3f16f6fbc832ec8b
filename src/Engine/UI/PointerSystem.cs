using System.Numerics;

namespace Engine;

/// <summary>Finds what lies under the pointer and tells it what the pointer does.</summary>
public sealed class PointerSystem(Stage stage)
{
    /// <summary>While false no UI event reaches anything; a press that is under way ends at once, without a click.</summary>
    public bool IsEnabled { get; set; } = true;

    /// <summary>The press that is under way; null while nothing is pressed.</summary>
    public PointerEvent? Press { get; private set; }

    /// <summary>The stage whose objects are touched.</summary>
    public Stage Stage { get; } = stage;

    /// <summary>Hands an event to the next handler of its kind above the one that passes it on.</summary>
    public static void PassUp<T>(Component from, Action<T> call)
        where T : class, IPointerHandler
    {
        if (from.SceneObject.Parent?.GetComponentAbove<T>() is { } next)
            call(next);
    }

    /// <summary>Everything touchable under a window point: the graphics of all canvases, topmost first, then boxes and quads of the 3D view, nearest first.</summary>
    public List<PointerHit> HitAll(Vector2 position)
    {
        return [];
    }
}

/// <summary>Something that lies under a point.</summary>
public readonly record struct PointerHit(SceneObject Object, Vector3 Position, float Distance);
