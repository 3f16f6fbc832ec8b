/*
 * Drops the sign of each component separately: (-3, 2) gives (3, 2).
 */
using System.Numerics;

namespace Brannock.Extensions;

public static class Vector2Extension
{
    public static Vector2 Abs(this Vector2 vector) => Vector2.Abs(vector);
}
