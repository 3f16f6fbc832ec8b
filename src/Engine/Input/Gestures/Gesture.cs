using System.Numerics;

namespace Engine;

/// <summary>Recognises one kind of movement. It works while it is added to the <see cref="GestureSystem"/>.</summary>
public abstract class Gesture
{
    private readonly List<GestureTouch> touches = [];

    /// <summary>Tells each step: began, executing (every frame), ended, or failed.</summary>
    public EventList<Gesture> Updated { get; } = new();

    public GestureState State { get; private set; }

    /// <summary>The touches of the present step.</summary>
    public IReadOnlyList<GestureTouch> Touches => touches;

    /// <summary>The object on which the touch must begin; null for anywhere.</summary>
    public SceneObject? On { get; set; }

    /// <summary>Whether it runs beside all other gestures; else it keeps others out, and they keep it out.</summary>
    public bool RunsWithOthers { get; set; }

    /// <summary>Recognised only after this one has failed: a tap waits for a double tap.</summary>
    public Gesture? MustFailFirst { get; set; }

    /// <summary>The way since the touch began.</summary>
    public Vector2 Distance { get; private set; }

    /// <summary>The way since the last update.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>Drops what is under way; nobody is told.</summary>
    public void Reset() => State = GestureState.Possible;
}
