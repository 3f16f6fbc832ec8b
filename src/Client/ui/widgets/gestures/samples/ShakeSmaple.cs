/*
 * Counts shakes through a unit that its object owns, and logs the x acceleration of each.
 */
using System.Numerics;
using Brannock.Gesture;
using Engine;

/// <summary>Tells of shakes, until it has had enough.</summary>
public sealed class ShakeSmaple : PalmoScreenGesture
{
    private int count;

    protected override GestureUnit MakeUnit() => GestureUnitFacotry.ShakeFacotry(OnShake, SceneObject);

    private void OnShake(Vector3 acceleration, Vector3 preAcceleration)
    {
        Log.Info($"shake sample! x={acceleration.X}");
        // The tenth shake destroys the owner, which ends the unit too.
        if (++count == 10)
            SceneObject.Destroy();
    }
}
