using System.Numerics;

namespace Brannock.Gesture;

/// <param name="acceleration">The device's acceleration now.</param>
/// <param name="preAcceleration">That of the frame before.</param>
public delegate void ShakeCallback(Vector3 acceleration, Vector3 preAcceleration);
