using SkiaSharp;
using Xunit;

namespace Engine.Tests;

public class PictureDecoderTests
{
    [Theory]
    [InlineData(SKEncodedImageFormat.Png)]
    [InlineData(SKEncodedImageFormat.Jpeg)]
    [InlineData(SKEncodedImageFormat.Webp)]
    public void PicturesArriveWithAFrameAndDamagedOnesAreErrors(SKEncodedImageFormat format)
    {
        var stage = new Stage();
        var file = Picture(format, new SKColor(200, 100, 50));
        Texture? texture = null;
        Exception? error = null;
        PictureDecoder.Start("whole", file, done => texture = done);
        PictureDecoder.Start("cut", file.AsMemory(0, file.Length / 2), _ => { }, failed => error = failed);
        Assert.Null(texture);
        Assert.True(SpinWait.SpinUntil(() => Background.Count == 0, TimeSpan.FromSeconds(20)));
        stage.Frame();

        Assert.Equal((40, 30), (texture!.Width, texture.Height));
        var pixels = texture.TakePixels()!;
        Assert.Equal(200, pixels[0], 12.0);
        Assert.Equal(100, pixels[1], 12.0);
        Assert.IsType<InvalidDataException>(error);
        Assert.Throws<InvalidDataException>(() => PictureDecoder.Decode("none", "no picture"u8));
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
