/*
 * Turns a DrawList into OpenGL calls once a frame and shows the result in the window. Draw hands
 * the list to Render, which fetches the present drawing area and lets DrawBatches upload the
 * vertices and go through views and batches in order. Methods further down rely on shared state:
 * the area shifts each rectangle into the window, and the view count tells programs when a view is
 * new. The context belongs to one thread at a time, so a warm-up must have ended before anything
 * else is drawn.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine;

/// <summary>Draws with OpenGL 3.3 into a window. All calls come from the thread that holds the context.</summary>
public sealed unsafe class GlDisplay : Display
{
    /// <summary>As many quads as 16 bits can count the corners of.</summary>
    private const int QuadsPerCall = 16384;

    /// <summary>The distance of where nothing is.</summary>
    private const float Nowhere = 60000;

    private readonly Window window;
    private readonly GL gl;
    private readonly GlTextures textures;
    /// <summary>
    /// Solid and other use of one name are separate programs, because their texts differ.
    /// </summary>
    private readonly Dictionary<(string Name, bool IsSolid), GlProgram> programs = [];
    private readonly VisibleParts visibleParts = new();
    private readonly GlSides sides;
    private readonly uint vertexBuffer;
    private readonly uint depthFrame;
    private readonly uint depthBuffer;
    /// <summary>
    /// A reference, not a copy: TakePicture draws what the list holds when it is called.
    /// </summary>
    private DrawList? shown;
    private Window.Area area;
    /// <summary>
    /// Rises with each view and each depth pass and is not set back between frames, so a program
    /// can tell by the number alone whether it already has the matrix and time.
    /// </summary>
    private long viewCount;
    private Task? warmingUp;

    /// <summary>
    /// The context must be current on the calling thread. The vertex array is bound first since it
    /// records the attributes and the index buffer, and the vertex buffer comes before the
    /// attribute pointers because each pointer keeps the buffer bound at that moment.
    /// </summary>
    internal GlDisplay(Window window, GL gl)
    {
        this.window = window;
        this.gl = gl;
        area = window.DrawingArea;
        textures = new GlTextures(gl);
        sides = new GlSides(gl);
        gl.BindVertexArray(gl.GenVertexArray());
        vertexBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        var size = (uint)Unsafe.SizeOf<Vertex>();
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        // Offsets follow the layout of a vertex: three floats of place take bytes 0 to 11, two of
        // texture coordinate 12 to 19, and four colour bytes start at 20.
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)20);
        for (var i = 0u; i < 3; i++)
            gl.EnableVertexAttribArray(i);
        MakeIndices();
        gl.Enable(EnableCap.Blend);
        // Expects colours already multiplied by their opacity, which is why Clear multiplies too.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        // Equal distance passes, so of two quads in the same plane the later one shows.
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Enable(EnableCap.ScissorTest);
        depthFrame = gl.GenFramebuffer();
        depthBuffer = gl.GenRenderbuffer();
    }

    public override int Width => window.Width;

    public override int Height => window.Height;

    /// <summary>Worth its work only where the processor draws.</summary>
    internal bool LeavesOutUnseen { get; set; } = Window.DrawsInSoftware();

    public override void Force(ScreenOrientation orientation) => window.Force(orientation);

    public override void Draw(DrawList list)
    {
        shown = list;
        // The other thread holds the context now, so no OpenGL call may happen here; the short
        // sleep keeps the loop from spinning.
        if (warmingUp is { IsCompleted: false })
        {
            Thread.Sleep(1);
            return;
        }

        EndWarmUp();
        if (!window.IsMinimized)
            Render(list, false);
        window.Show();
    }

    public override byte[]? TakePicture()
    {
        if (shown is null)
            return null;
        EndWarmUp();
        // Draws again instead of reading the last frame, as the back buffer's content is not
        // guaranteed once it has been shown.
        Render(shown, true);
        var (width, height) = (area.WindowWidth, area.WindowHeight);
        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var rowBytes = picture.RowBytes;
        // OpenGL counts rows from the bottom and the bitmap from the top, so rows are read singly:
        // with a height of 720, bitmap row 0 gets row 719.
        for (var y = 0; y < height; y++)
            gl.ReadPixels(0, height - 1 - y, (uint)width, 1, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)(picture.GetPixels() + y * rowBytes));
        using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    internal override void Release(Texture texture) => textures.Release(texture);

    /// <summary>Lends the context to another thread, which draws once so that the driver compiles what it needs. Frames pass without a picture meanwhile.</summary>
    internal void BeginWarmUp()
    {
        // This thread must let go before the task starts, since a context can be current on one
        // thread only.
        window.HoldContext(false);
        warmingUp = Task.Factory.StartNew(WarmUp, TaskCreationOptions.LongRunning);
    }

    /// <summary>Waits for the context and takes it back.</summary>
    internal void EndWarmUp()
    {
        if (warmingUp is not { } task)
            return;
        warmingUp = null;
        // Blocks until the task has given the context back, and rethrows what went wrong in it.
        task.GetAwaiter().GetResult();
        window.HoldContext(true);
    }

    private void WarmUp()
    {
        window.HoldContext(true);
        try
        {
            // One plain quad without a material is enough to build the default program and run it
            // through the driver; Finish waits until that is really done.
            var list = new DrawList();
            list.BeginView(new DrawView(Matrix4x4.Identity, new Rect(0, 0, area.Width, area.Height), null, false));
            list.AddSprite(null, Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Color.Black);
            DrawBatches(list, 0);
            gl.Finish();
            window.Show();
        }
        finally
        {
            window.HoldContext(false);
        }
    }

    private void Render(DrawList list, bool withAllTextures)
    {
        area = window.DrawingArea;
        textures.Prepare(list.Batches, withAllTextures);
        if (LeavesOutUnseen)
            list = visibleParts.Of(list, area.Width, area.Height);
        // Starts again from 0 each hour, so 3605 seconds become 5. This keeps the number small
        // enough for a float to hold fine steps.
        DrawBatches(list, (float)(Stage.Current.Clock.UnscaledTime % 3600));
    }

    private void DrawBatches(DrawList list, float time)
    {
        var batches = list.Batches;
        var vertices = list.Vertices;
        gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StreamDraw);
        if (area.Width < area.WindowWidth || area.Height < area.WindowHeight)
            FillSides();
        Clear(new Rect(0, 0, area.Width, area.Height), Color.Black);
        // Runs through the batches once for all views together, so they must be sorted by view. A
        // batch added before the first view has view -1, matches none and holds back those after
        // it.
        var next = 0;
        for (var i = 0; i < list.Views.Length; i++)
        {
            ref readonly var view = ref list.Views[i];
            // Comes before the view itself, so that its batches can already read the finished
            // distances.
            if (view.Depths is not null)
                DrawDepths(list, i, time);
            BeginView(view);
            for (viewCount++; next < batches.Length && batches[next].View == i; next++)
                Draw(batches[next], view, time);
        }

        textures.Shrink(Shrinking.Smooth);
    }

    /// <summary>
    /// Draws the view's solid batches into its depth texture with the "depths" program. What no
    /// quad covers keeps the clear colour, whose opacity of 60000 stands for far away.
    /// </summary>
    private void DrawDepths(DrawList list, int index, float time)
    {
        var view = list.Views[index] with { ClearColor = new Color(0, 0, 0, Nowhere) };
        // Holds the area, not the list of the field with this name. The texture has no sides, so
        // left and bottom are 0 until the window's area is put back at the end.
        var shown = area;
        area = area with { Left = 0, Bottom = 0 };
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, depthFrame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, textures.Clear(view.Depths!, area.Width, area.Height), 0);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depthBuffer);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24, (uint)area.Width, (uint)area.Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer, depthBuffer);
        // Distances must be stored as they are, not mixed with what is there.
        gl.Disable(EnableCap.Blend);
        BeginView(view);
        viewCount++;
        foreach (ref readonly var batch in list.Batches)
        {
            if (batch.View == index && batch.IsSolid)
                Draw(batch, view, time, "depths");
        }

        gl.Enable(EnableCap.Blend);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        area = shown;
    }

    private void FillSides()
    {
        // Clip adds the area's left and bottom, so they are taken off here: with a window 1000
        // wide and an area from 200 to 800, the rectangle starts at -200 and ends up covering 0 to
        // 1000.
        var whole = new Rect(-area.Left, -area.Bottom, area.WindowWidth, area.WindowHeight);
        if (window.SidePicture is { } picture)
        {
            Clip(whole);
            sides.Draw(area, picture);
        }
        else
        {
            Clear(whole, window.SideColor);
        }
    }

    private void BeginView(in DrawView view)
    {
        gl.Viewport(area.Left + (int)view.Viewport.X, area.Bottom + (int)view.Viewport.Y, (uint)view.Viewport.Width, (uint)view.Viewport.Height);
        if (view.ClearColor is { } color)
            Clear(view.Viewport, color);
        if (view.HasDepth)
        {
            // Clearing obeys both the scissor and the depth mask. The view may have had no clear
            // colour to set the first, and an earlier batch may have left the second off.
            Clip(view.Viewport);
            gl.Enable(EnableCap.DepthTest);
            gl.DepthMask(true);
            gl.Clear(ClearBufferMask.DepthBufferBit);
        }
        else
        {
            gl.Disable(EnableCap.DepthTest);
        }
    }

    /// <param name="batch">What to draw.</param>
    /// <param name="view">Its view.</param>
    /// <param name="time">In seconds.</param>
    /// <param name="look">A program in place of the material's.</param>
    private void Draw(in DrawBatch batch, in DrawView view, float time, string? look = null)
    {
        if (!GlTextures.IsReady(batch.Texture))
            return;
        var clip = batch.Clip is { } part ? part.Intersect(view.Viewport) : view.Viewport;
        if (clip.Width <= 0 || clip.Height <= 0)
            return;
        Clip(clip);
        // Batches that are not solid are still tested against the depth but leave none, so they
        // don't hide what comes later.
        gl.DepthMask(batch.IsSolid);
        // A look given by the caller is used without the solid variant.
        var program = Program(look ?? batch.Material?.Program ?? "default", look is null && batch.IsSolid && view.HasDepth);
        program.Use();
        program.SetView(viewCount, view.ViewProjection, time);
        program.SetValues(batch.Values, batch.Material?.Values, textures);
        if (batch.ShowsWindow)
            textures.BindWindow(area);
        else
            textures.Bind(batch.Texture, 0);
        textures.Shrink(batch.Shrinking);
        for (var done = 0; done < batch.QuadCount; done += QuadsPerCall)
        {
            var count = Math.Min(QuadsPerCall, batch.QuadCount - done);
            // The indices only reach 65535, so the base vertex moves on with each call: 20000
            // quads from quad 0 become 16384 from vertex 0 and 3616 from vertex 65536.
            gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)count * 6, DrawElementsType.UnsignedShort, (void*)0, (batch.FirstQuad + done) * 4);
        }
    }

    private GlProgram Program(string name, bool isSolid)
    {
        if (programs.TryGetValue((name, isSolid), out var program))
            return program;
        try
        {
            program = new GlProgram(gl, name, isSolid);
        }
        catch (Exception error) when (name != "default")
        {
            Log.Error(error.Message);
            program = Program("default", isSolid);
        }

        // A replacement is kept under the name asked for, so a faulty program is compiled and
        // logged once, not each frame. A faulty default has no replacement and its error goes up.
        programs[(name, isSolid)] = program;
        return program;
    }

    private void Clear(Rect part, Color color)
    {
        Clip(part);
        gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>Whole pixels whose middles lie within the rectangle.</summary>
    private void Clip(Rect part)
    {
        // Both edges are rounded, not the width, so neighbours that share an edge neither overlap
        // nor leave a gap. From 10.4 to 15.6 gives 10 to 16, six pixels. Less than nothing becomes
        // 0, as a negative number would turn huge as unsigned.
        var (left, bottom) = ((int)MathF.Round(part.X), (int)MathF.Round(part.Y));
        gl.Scissor(area.Left + left, area.Bottom + bottom, (uint)Math.Max(0, (int)MathF.Round(part.Right) - left), (uint)Math.Max(0, (int)MathF.Round(part.Top) - bottom));
    }

    private void MakeIndices()
    {
        var indices = new ushort[QuadsPerCall * 6];
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        // Two triangles per quad share corners 0 and 2. Index 6 opens quad 1 with corner 4, and
        // the last quad ends at 16383 * 4 + 3 = 65535, the most a ushort holds.
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / 6 * 4 + corners[i % 6]);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }
}
