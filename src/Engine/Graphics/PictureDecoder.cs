/*
 * Decodes a file into premultiplied RGBA, four bytes a pixel, and derives the smaller copies and
 * the coverage from those same pixels before the texture is handed out.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Makes textures from PNG, JPEG and WebP files.</summary>
public static class PictureDecoder
{
    /// <summary>May be called on any thread.</summary>
    /// <exception cref="InvalidDataException">The bytes are no whole picture.</exception>
    public static unsafe Texture Decode(string name, ReadOnlySpan<byte> file)
    {
        fixed (byte* start = file)
        {
            // The data only points into the file's bytes, so it and the codec must be disposed
            // before the pin ends.
            using var data = SKData.Create((IntPtr)start, file.Length);
            using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"\"{name}\" is no picture of a known kind.");
            var form = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            var pixels = GC.AllocateUninitializedArray<byte>(form.BytesSize);
            fixed (byte* target = pixels)
            {
                var result = codec.GetPixels(form, (IntPtr)target);
                // A file that is cut short ends here too: only full success means that the
                // uninitialized array was written throughout.
                if (result != SKCodecResult.Success)
                    throw new InvalidDataException($"The picture \"{name}\" is damaged: {result}.");
            }

            return new Texture(name, form.Width, form.Height, pixels)
            {
                ShrinksSmoothly = true,
                Copies = SmallerCopies.Of(form.Width, form.Height, pixels),
                Coverage = new Coverage(form.Width, form.Height, pixels),
            };
        }
    }
}
