/*
 * Reads the places of two objects once, on construction, and later moves only the first between
 * them; whatever moves afterwards does not change the two targets. Duration starts at 0, so a
 * caller sets it before switching.
 */
using System.Numerics;
using Engine;

/// <summary>Moves an object between its own place and that of a placeholder.</summary>
public sealed class ScreenSwitchController(SceneObject main, SceneObject sub)
{
    private readonly (Vector2 Anchored, Vector3 World, Vector3 Scale) mainPlace = PlaceOf(main);
    private readonly (Vector2 Anchored, Vector3 World, Vector3 Scale) subPlace = PlaceOf(sub);

    /// <summary>Seconds of a move.</summary>
    public float Duration { get; set; }

    public void SwitchToSub() => MoveTo(subPlace);

    public void SwitchToMain() => MoveTo(mainPlace);

    private static (Vector2 Anchored, Vector3 World, Vector3 Scale) PlaceOf(SceneObject of) =>
        (of.Transform.AnchoredPosition, of.Transform.Position, of.Transform.LocalScale);

    private void MoveTo((Vector2 Anchored, Vector3 World, Vector3 Scale) place)
    {
        // A rect goes by its anchored position alone: its scale stays as it is, and the world
        // position is not used.
        if (main.Transform.IsRect)
        {
            main.Transform.MoveAnchoredTo(place.Anchored, Duration);
            return;
        }

        main.Transform.MoveTo(place.World, Duration);
        main.Transform.ScaleTo(place.Scale, Duration);
    }
}
