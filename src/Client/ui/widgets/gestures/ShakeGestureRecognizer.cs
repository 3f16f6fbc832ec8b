using System.Numerics;
using Engine;

namespace Brannock.Gesture;

/// <summary>Notices when the device is moved to and fro.</summary>
public sealed class ShakeGestureRecognizer
{
    /// <summary>Raised when the movement has turned back between two frames.</summary>
    public event ShakeCallback? Updated;

    /// <summary>What the device's sensor reports; zero where there is none.</summary>
    public static Vector3 DeviceAcceleration { get; set; }

    /// <summary>All shakes since the game began.</summary>
    public static int ShakeCount { get; private set; }

    public Vector3 Acceleration { get; private set; }

    public Vector3 PreAcceleration { get; private set; }

    public float DotProduct { get; private set; }

    /// <summary>Looks at the device once; due every frame.</summary>
    public void Call()
    {
        // A desktop cannot be shaken, so a key stands in for it.
        (PreAcceleration, Acceleration) = Stage.Current.Service<Keyboard>().WasPressed(Key.F9) ? (Vector3.UnitY, -Vector3.UnitY) : (Acceleration, DeviceAcceleration);
        DotProduct = Vector3.Dot(Acceleration, PreAcceleration);
        if (DotProduct >= 0)
            return;
        ShakeCount++;
        Log.Info($"Shake! count={ShakeCount}");
        Updated?.Invoke(Acceleration, PreAcceleration);
    }
}
