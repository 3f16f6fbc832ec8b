using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Makes a picture's mipmaps beside the frame. A processor that draws would make them within it.</summary>
internal static class SmallerCopies
{
    /// <summary>Still smaller copies would mix the sprites of an atlas.</summary>
    public const int Count = 3;

    private const uint EveryOtherByte = 0x00FF00FF;
    private const uint Half = 0x00020002;

    /// <summary>The width or height of a copy; level 0 is the picture itself.</summary>
    public static int Side(int whole, int level) => Math.Max(1, whole >> level);

    /// <summary>Takes and gives pixels as a <see cref="Texture"/> holds them.</summary>
    public static byte[][] Of(int width, int height, byte[] pixels)
    {
        var copies = new byte[Count][];
        for (var level = 0; level < Count; level++)
            pixels = copies[level] = Halve(Side(width, level), Side(height, level), MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()));
        return copies;
    }

    private static byte[] Halve(int width, int height, ReadOnlySpan<uint> pixels)
    {
        var (across, down) = (Side(width, 1), Side(height, 1));
        var bytes = GC.AllocateUninitializedArray<byte>(across * down * 4);
        var halved = MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
        var (right, below) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (var y = 0; y < down; y++)
        {
            for (int x = 0, at = 2 * y * width; x < across; x++, at += 2)
            {
                var (a, b, c, d) = (pixels[at], pixels[at + right], pixels[at + below], pixels[at + below + right]);
                halved[y * across + x] = Mean(a, b, c, d) | Mean(a >> 8, b >> 8, c >> 8, d >> 8) << 8;
            }
        }

        return bytes;
    }

    /// <summary>Of two channels at once.</summary>
    private static uint Mean(uint a, uint b, uint c, uint d) =>
        ((a & EveryOtherByte) + (b & EveryOtherByte) + (c & EveryOtherByte) + (d & EveryOtherByte) + Half) >> 2 & EveryOtherByte;
}
