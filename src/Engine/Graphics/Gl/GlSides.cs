using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Shows a picture around the drawing area. It is scaled once for each size of the window; a frame only copies the parts that are seen,
/// which takes no longer than to fill them with a colour.
/// </summary>
internal sealed unsafe class GlSides(GL gl)
{
    private uint framebuffer;
    private uint texture;
    private SKImage? picture;
    private (int Width, int Height) size;

    public void Draw(Window.Area area, SKImage shown)
    {
        var (width, height) = (area.WindowWidth, area.WindowHeight);
        if (picture != shown || size != (width, height))
            Scale(shown, width, height);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, framebuffer);
        var (right, top) = (area.Left + area.Width, area.Bottom + area.Height);
        Copy(0, 0, area.Left, height);
        Copy(right, 0, width, height);
        Copy(area.Left, 0, right, area.Bottom);
        Copy(area.Left, top, right, height);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
    }

    private void Copy(int left, int bottom, int right, int top)
    {
        if (right > left && top > bottom)
            gl.BlitFramebuffer(left, bottom, right, top, left, bottom, right, top, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    /// <summary>Makes the picture cover the window, with the rows in the order of the graphics card.</summary>
    private void Scale(SKImage shown, int width, int height)
    {
        (picture, size) = (shown, (width, height));
        using var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using (var canvas = new SKCanvas(pixels))
        {
            var scale = Math.Max(width / (float)shown.Width, height / (float)shown.Height);
            canvas.Translate(width / 2f, height / 2f);
            canvas.Scale(scale, -scale);
            canvas.DrawImage(shown, -shown.Width / 2f, -shown.Height / 2f, new SKSamplingOptions(SKCubicResampler.Mitchell));
        }

        if (framebuffer == 0)
            (framebuffer, texture) = (gl.GenFramebuffer(), gl.GenTexture());
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)pixels.GetPixels());
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, 0);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
    }
}
