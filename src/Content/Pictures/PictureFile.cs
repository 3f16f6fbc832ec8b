using SkiaSharp;

namespace Content.Pictures;

/// <summary>Draws pictures into files of the kind that suits them.</summary>
internal static class PictureFile
{
    /// <summary>For rich pictures; small, and without a visible loss.</summary>
    public static byte[] Photo(int width, int height, Action<SKCanvas> draw) => Encode(width, height, draw, new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 88));

    /// <summary>For the pictures of a film, of which each is seen for a moment.</summary>
    public static byte[] Frame(int width, int height, Action<SKCanvas> draw) => Encode(width, height, draw, new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 78), isOpaque: true);

    /// <summary>For flat ones with clear parts; nothing is lost. More effort would take long and save little.</summary>
    public static byte[] Exact(int width, int height, Action<SKCanvas> draw) => Encode(width, height, draw, new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 20));

    public static byte[] Png(int width, int height, Action<SKCanvas> draw)
    {
        using var picture = Drawing.Draw(width, height, draw);
        using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    private static byte[] Encode(int width, int height, Action<SKCanvas> draw, SKWebpEncoderOptions options, bool isOpaque = false)
    {
        using var picture = Drawing.Draw(width, height, draw, isOpaque);
        using var pixels = picture.PeekPixels();
        using var file = pixels.Encode(options) ?? throw new InvalidOperationException("The picture cannot be encoded.");
        return file.ToArray();
    }
}
