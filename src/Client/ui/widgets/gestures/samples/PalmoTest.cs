/*
 * Registers its own tap with the engine's gesture system and logs the first touch's position when
 * the tap ends.
 */
using Brannock.Gesture;
using Engine;

/// <summary>Tells where the screen is tapped, without the manager.</summary>
public sealed class PalmoTest : Component
{
    private readonly TapGesture tap = new();

    protected override void OnStarted()
    {
        tap.Updated.Add(OnTap);
        Stage.Current.Service<GestureSystem>().Add(tap);
    }

    /// <summary>
    /// No GestureUnit ties this tap to an owner, so it has to be taken out by hand.
    /// </summary>
    protected override void OnDestroyed() => Stage.Current.Service<GestureSystem>().Remove(tap);

    private static void OnTap(Gesture gesture)
    {
        var position = GestureManager.FirstTouch(gesture.Touches).Position;
        if (gesture.State == GestureState.Ended)
            Log.Info($"tapped at {position.X}, {position.Y}");
    }
}
