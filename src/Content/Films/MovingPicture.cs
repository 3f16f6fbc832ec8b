using System.Buffers.Binary;
using System.Text;
using Content.Pictures;
using SkiaSharp;

namespace Content.Films;

/// <summary>Packs films as animated WebP files. Their pictures are drawn side by side, and only their packed form is kept.</summary>
internal static class MovingPicture
{
    private const int HeaderLength = 12;

    /// <param name="width">Of each picture.</param>
    /// <param name="height">Of each picture.</param>
    /// <param name="rate">Pictures a second.</param>
    /// <param name="seconds">The film's length.</param>
    /// <param name="draw">Draws the picture of a time. It is called on several threads.</param>
    public static byte[] Encode(int width, int height, int rate, double seconds, Action<SKCanvas, float> draw)
    {
        var pictures = Enumerable.Range(0, (int)(seconds * rate)).AsParallel().AsOrdered()
            .Select(i => PictureFile.Frame(width, height, canvas => draw(canvas, i / (float)rate))).ToList();
        using var file = new MemoryStream();
        file.Write(new byte[HeaderLength]);

        // A moving picture of this size; it plays once, on black.
        WriteChunk(file, "VP8X", [2, 0, 0, 0, .. Number(width - 1), .. Number(height - 1)]);
        WriteChunk(file, "ANIM", [0, 0, 0, 255, 1, 0]);
        foreach (var picture in pictures)
            WriteChunk(file, "ANMF", [.. new byte[6], .. Number(width - 1), .. Number(height - 1), .. Number(1000 / rate), 2, .. picture.AsSpan(HeaderLength)]);

        var result = file.ToArray();
        Encoding.ASCII.GetBytes("RIFF", result);
        BinaryPrimitives.WriteInt32LittleEndian(result.AsSpan(4), result.Length - 8);
        Encoding.ASCII.GetBytes("WEBP", result.AsSpan(8));
        return result;
    }

    private static byte[] Number(int value) => [(byte)value, (byte)(value >> 8), (byte)(value >> 16)];

    private static void WriteChunk(Stream file, string name, ReadOnlySpan<byte> content)
    {
        Span<byte> length = stackalloc byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(length, content.Length);
        file.Write(Encoding.ASCII.GetBytes(name));
        file.Write(length);
        file.Write(content);
        if (content.Length % 2 == 1)
            file.WriteByte(0);
    }
}
