/*
 * Carries replacement pixels for a rectangle; one with equal bounds counts as covered.
 */
namespace Engine;

internal readonly record struct TexturePatch(int X, int Y, int Width, int Height, byte[] Pixels)
{
    public bool Covers(in TexturePatch other) =>
        X <= other.X && Y <= other.Y && X + Width >= other.X + other.Width && Y + Height >= other.Y + other.Height;
}
