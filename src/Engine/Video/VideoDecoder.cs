using SkiaSharp;

namespace Engine;

/// <summary>Reads the pictures of a clip in their order, beside the frame.</summary>
internal sealed class VideoDecoder : IDisposable
{
    private readonly SKCodec codec;
    private readonly SKImageInfo form;
    private readonly byte[] canvas;
    private readonly byte[][] results;
    private int last = -1;
    private int turn;

    public VideoDecoder(VideoClip clip)
    {
        Clip = clip;
        codec = clip.OpenCodec();
        form = new SKImageInfo(clip.Width, clip.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        canvas = new byte[form.BytesSize];

        // One may still wait for the display while the next is made.
        results = [new byte[form.BytesSize], new byte[form.BytesSize]];
    }

    public VideoClip Clip { get; }

    /// <summary>The pixels of a picture, as textures take them. They stay as they are until the picture after the next is read.</summary>
    public byte[] Read(int index)
    {
        if (index <= last)
            last = -1;
        while (last < index)
            ReadNext();
        turn = 1 - turn;
        canvas.CopyTo(results[turn], 0);
        return results[turn];
    }

    public void Dispose() => codec.Dispose();

    private unsafe void ReadNext()
    {
        var next = last + 1;
        var needed = codec.GetFrameInfo(next, out var info) ? info.RequiredFrame : -1;
        if (needed < 0)
            Array.Clear(canvas);
        var options = new SKCodecOptions(next, needed == last ? needed : -1);
        fixed (byte* pixels = canvas)
        {
            var result = codec.GetPixels(form, (nint)pixels, form.RowBytes, options);
            if (result is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                throw new InvalidDataException($"Picture {next} of \"{Clip.Name}\" cannot be read: {result}.");
        }

        last = next;
    }
}
