/*
 * Turns angles or a direction into a quaternion and back, with X as pitch, Y as yaw and Z as roll;
 * both ways must assume the same order of turns, or a round trip changes the rotation.
 */
using System.Numerics;

namespace Engine;

/// <summary>Rotations as three angles in degrees.</summary>
public static class Angles
{
    public static Quaternion ToRotation(Vector3 degrees)
    {
        var radians = degrees * (MathF.PI / 180);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>The rotation that looks along a direction, upright.</summary>
    public static Quaternion Looking(Vector3 direction)
    {
        // Never negative, so pitch stays within 90 degrees of level: (0, 1, 0) gives yaw 0 and
        // pitch -90.
        var level = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), MathF.Atan2(-direction.Y, level), 0);
    }

    /// <summary>The angles of a rotation, each from 0 up to 360.</summary>
    public static Vector3 FromRotation(Quaternion q)
    {
        // Rounding can push the sine just past 1, where Asin gives NaN.
        var sinPitch = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float pitch, yaw, roll;
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            pitch = MathF.CopySign(MathF.PI / 2, sinPitch);
            // At a pitch of 90 degrees yaw and roll share one axis, so yaw takes the whole turn.
            yaw = 2 * MathF.Atan2(q.Y, q.W);
            roll = 0;
        }
        else
        {
            pitch = MathF.Asin(sinPitch);
            yaw = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            roll = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }

        return new Vector3(Positive(pitch), Positive(yaw), Positive(roll));
    }

    private static float Positive(float radians)
    {
        var degrees = radians * (180 / MathF.PI);
        return degrees < 0 ? degrees + 360 : degrees;
    }
}
