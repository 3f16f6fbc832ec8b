/*
 * Checks how pictures become pixels: decoding whole and damaged files, making smaller copies, and
 * keeping decoded pictures in a file from one start to the next. The inputs are encoded on the
 * spot by a helper.
 */
using SkiaSharp;
using Xunit;

namespace Engine.Tests;

public class PictureDecoderTests
{
    [Theory]
    [InlineData(SKEncodedImageFormat.Png)]
    [InlineData(SKEncodedImageFormat.Jpeg)]
    [InlineData(SKEncodedImageFormat.Webp)]
    public void WholePicturesAreReadAndDamagedOnesAreErrors(SKEncodedImageFormat format)
    {
        var file = Picture(format, new SKColor(200, 100, 50));
        var texture = PictureDecoder.Decode("whole", file);
        Assert.Equal((40, 30), (texture.Width, texture.Height));
        var pixels = texture.TakePixels()!;
        // The first pixel lies outside the noise and has the plain colour; the tolerance is for
        // the lossy formats.
        Assert.Equal(200, pixels[0], 12.0);
        Assert.Equal(100, pixels[1], 12.0);
        Assert.Throws<InvalidDataException>(() => PictureDecoder.Decode("cut", file.AsSpan(0, file.Length / 2)));
        Assert.Throws<InvalidDataException>(() => PictureDecoder.Decode("none", "no picture"u8));
    }

    [Fact]
    public void SmallerCopiesMixEachChannelByItselfDownToOnePixel()
    {
        byte[] pixels = [255, 0, 10, 255, 255, 0, 20, 255, 9, 9, 9, 9, 0, 255, 30, 255, 255, 1, 40, 0, 9, 9, 9, 9];
        // Three by two pixels become one. The odd third column, all nines, is left out, and alpha
        // does not weigh the colours: red is (255 + 255 + 0 + 255) / 4 = 191, green (0 + 0 + 255 +
        // 1) / 4 = 64.
        Assert.All(SmallerCopies.Of(3, 2, pixels), copy => Assert.Equal([191, 64, 25, 191], copy));
    }

    [Fact]
    public void APictureOfTheLastStartIsNeverTakenForAChangedOne()
    {
        var file = Path.GetTempFileName();
        // Each round is one start with the same name: a new picture, the same again, a changed
        // one, and the changed one after the kept file was damaged. The right red must come out
        // each time.
        foreach (var (red, damages) in new (byte, bool)[] { (200, false), (200, false), (40, true), (40, false) })
        {
            using (new PicturesAhead(file))
                Assert.Equal(red, PicturesAhead.Decode("sky", Picture(SKEncodedImageFormat.Png, new SKColor(red, 0, 0))).TakePixels()![0]);
            var kept = File.ReadAllBytes(file);
            Assert.NotEmpty(kept);
            if (damages)
                File.WriteAllBytes(file, [.. kept[..^200], .. new byte[200]]);
        }

        // A folder is refused like the file of another user.
        File.Delete(file);
        Directory.CreateDirectory(file);
        using (new PicturesAhead(file))
            PicturesAhead.Decode("sky", Picture(SKEncodedImageFormat.Png, SKColors.Red));
        // Deleting without recursion works only on an empty folder, so nothing may have been
        // written into it.
        Directory.Delete(file);
    }

    private static byte[] Picture(SKEncodedImageFormat format, SKColor color)
    {
        using var picture = new SKBitmap(40, 30);
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(color);
            using var noise = new SKPaint { Shader = SKShader.CreatePerlinNoiseFractalNoise(0.5f, 0.5f, 3, 1) };
            canvas.DrawRect(10, 10, 30, 20, noise);
        }

        using var file = picture.Encode(format, 90);
        return file.ToArray();
    }
}
