using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Brings textures to the graphics card, a frame's worth at a time, and frees them there.</summary>
internal sealed unsafe class GlTextures
{
    /// <summary>How many bytes a frame may bring over; at least one texture goes in any case.</summary>
    private const int FrameBudget = 8 << 20;

    private readonly GL gl;
    private readonly uint white;
    private readonly uint window;

    /// <summary>For each kind of <see cref="Shrinking"/>; the textures themselves say how to shrink smoothly.</summary>
    private readonly uint[] samplers;
    private readonly uint[] bound = new uint[16];
    private readonly ConcurrentQueue<uint> released = new();
    private int left;
    private Shrinking shrinking;

    public GlTextures(GL gl)
    {
        this.gl = gl;
        window = Create(false);
        white = Create(false);
        var pixel = uint.MaxValue;
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, 1, 1, 0, PixelFormat.Rgba, PixelType.UnsignedByte, &pixel);
        samplers = [0, Sampler(TextureMinFilter.LinearMipmapNearest), Sampler(TextureMinFilter.Linear)];
    }

    /// <summary>Takes a texture that may be given up at any time and from any thread.</summary>
    public void Release(Texture texture) => released.Enqueue((uint)texture.DisplayId);

    /// <summary>Frees what was released, then takes over what the frame shows: changed parts first, then new textures as far as the budget goes.</summary>
    public void Prepare(ReadOnlySpan<DrawBatch> batches, bool all)
    {
        while (released.TryDequeue(out var id))
            gl.DeleteTexture(id);
        Array.Clear(bound);
        left = all ? int.MaxValue : FrameBudget;
        foreach (ref readonly var batch in batches)
        {
            if (batch.Texture is { DisplayId: > 0, Patches.Count: > 0 } texture)
                Patch(texture);
        }

        foreach (ref readonly var batch in batches)
        {
            TakeNew(batch.Texture);
            TakeNew(batch.Material?.Values);
            TakeNew(batch.Values);
        }
    }

    /// <summary>Whether a batch's picture has arrived; null is a plain colour.</summary>
    public static bool IsReady(Texture? texture) => texture is null or { IsOnDisplay: true };

    public void Bind(Texture? texture, int unit)
    {
        var id = texture is { DisplayId: > 0, IsDestroyed: false } ? (uint)texture.DisplayId : white;
        if (bound[unit] == id)
            return;
        bound[unit] = id;
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, id);
    }

    /// <summary>Says how the picture on the first unit is made smaller.</summary>
    public void Shrink(Shrinking how)
    {
        if (shrinking == how)
            return;
        shrinking = how;
        gl.BindSampler(0, samplers[(int)how]);
    }

    /// <summary>Copies what the window shows so far and binds it as the picture.</summary>
    public void BindWindow(Window.Area area)
    {
        BindForChange(window);
        gl.CopyTexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, area.Left, area.Bottom, (uint)area.Width, (uint)area.Height, 0);
    }

    /// <summary>Prepares a texture for numbers that are drawn into it, and answers its id.</summary>
    public uint Clear(Texture texture, int width, int height)
    {
        if (texture.DisplayId == 0)
            texture.SetDisplayId((int)Create(false));
        BindForChange((uint)texture.DisplayId);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba16f, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.Float, null);
        return (uint)texture.DisplayId;
    }

    private void TakeNew(MaterialValues? values)
    {
        if (values is null || values.Textures.Count == 0)
            return;
        foreach (var texture in values.Textures.Values)
            TakeNew(texture);
    }

    private void TakeNew(Texture? texture)
    {
        if (texture is null || texture.DisplayId != 0 || texture.IsDestroyed || left <= 0)
            return;
        var copies = texture.Copies ?? [];
        texture.SetDisplayId((int)Create(texture.ShrinksSmoothly));
        Fill(texture, 0, texture.TakePixels());
        for (var i = 0; i < copies.Length; i++)
            Fill(texture, i + 1, copies[i]);
        left -= texture.Width * texture.Height * 4;
        if (texture.Patches is { Count: > 0 })
            Patch(texture);
        else if (texture.ShrinksSmoothly && copies.Length == 0)
            gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    private void Fill(Texture texture, int level, byte[]? pixels)
    {
        var (width, height) = ((uint)SmallerCopies.Side(texture.Width, level), (uint)SmallerCopies.Side(texture.Height, level));
        fixed (byte* first = pixels)
            gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, width, height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, first);
    }

    private void Patch(Texture texture)
    {
        if (left <= 0)
            return;
        BindForChange((uint)texture.DisplayId);
        foreach (var patch in texture.Patches!)
        {
            fixed (byte* first = patch.Pixels)
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, patch.X, patch.Y, (uint)patch.Width, (uint)patch.Height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
            left -= patch.Width * patch.Height * 4;
        }

        texture.Patches.Clear();
        if (texture.ShrinksSmoothly)
            gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    private uint Create(bool shrinksSmoothly)
    {
        var id = gl.GenTexture();
        BindForChange(id);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)(shrinksSmoothly ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, shrinksSmoothly ? SmallerCopies.Count : 0);
        return id;
    }

    private uint Sampler(TextureMinFilter filter)
    {
        var sampler = gl.GenSampler();
        gl.SamplerParameter(sampler, SamplerParameterI.WrapS, (int)TextureWrapMode.ClampToEdge);
        gl.SamplerParameter(sampler, SamplerParameterI.WrapT, (int)TextureWrapMode.ClampToEdge);
        gl.SamplerParameter(sampler, SamplerParameterI.MagFilter, (int)TextureMagFilter.Linear);
        gl.SamplerParameter(sampler, SamplerParameterI.MinFilter, (int)filter);
        return sampler;
    }

    private void BindForChange(uint id)
    {
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, id);
        bound[0] = id;
    }
}
