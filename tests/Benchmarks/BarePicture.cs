/*
 * Replays a finished draw list with plain graphics calls, as a measure of what the picture costs
 * without the engine's own work. The constructor copies the corners and views, and MakeRuns turns
 * the batches into runs with program, texture and clip settled. Draw then uploads the corners and
 * goes through the runs, starting views as they come up. It leaves its own buffers bound, so
 * GiveBack must follow before the engine draws again.
 */
using Engine;
using Silk.NET.OpenGL;
using static SDL.SDL3;

/// <summary>
/// A picture that the engine has drawn, drawn again by nothing but calls of the graphics library: in every frame its corners are written, handed over and shown,
/// with the same textures and drawing programs. All that can be known beforehand is.
/// </summary>
internal sealed unsafe class BarePicture
{
    private readonly GL gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
    private readonly Window window;
    private readonly Vertex[] model;
    private readonly Vertex[] written;
    private readonly DrawView[] views;
    private readonly Run[] runs;
    private readonly uint shape;
    private readonly uint corners;
    private readonly uint engineShape;
    private readonly uint engineCorners;
    private long frame;

    public BarePicture(Window window, DrawList picture)
    {
        this.window = window;
        model = picture.Vertices.ToArray();
        written = new Vertex[model.Length];
        views = picture.Views.ToArray();
        // Read before anything of its own is bound, since GiveBack restores these two.
        engineShape = (uint)gl.GetInteger(GetPName.VertexArrayBinding);
        engineCorners = (uint)gl.GetInteger(GetPName.ArrayBufferBinding);
        runs = MakeRuns(picture);

        shape = gl.GenVertexArray();
        corners = gl.GenBuffer();
        gl.BindVertexArray(shape);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        // A corner takes 24 bytes: three floats at 0, two floats at 12 and four bytes at 20, which
        // are scaled to the range 0 to 1. The layout of Vertex must match.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, 24, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, 24, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, 24, (void*)20);
        for (var i = 0u; i < 3; i++)
            gl.EnableVertexAttribArray(i);
        var indices = new uint[model.Length / 4 * 6];
        // Four corners make two triangles: quad 0 gives 0, 1, 2, 0, 2, 3 and quad 1 gives 4, 5, 6,
        // 4, 6, 7.
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (uint)(i / 6 * 4 + "012023"[i % 6] - '0');
        // The vertex array remembers its index buffer, so this needs the own array bound, and Draw
        // needn't bind the indices again.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
        GiveBack();
    }

    public void Draw()
    {
        frame++;
        // Copied corner by corner on purpose of the measurement: writing them is part of the cost
        // of a frame.
        for (var i = 0; i < model.Length; i++)
            written[i] = model[i];
        gl.BindVertexArray(shape);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, written, BufferUsageARB.StreamDraw);
        gl.ActiveTexture(TextureUnit.Texture0);
        var view = -1;
        foreach (ref readonly var run in runs.AsSpan())
        {
            // Views without a run in between are begun too, so that their clearing still happens.
            // This relies on runs in ascending order of view.
            while (view < run.View)
                Begin(views[++view]);
            Clip(run.Clip);
            gl.DepthMask(run.IsSolid);
            run.Program.Use();
            run.Program.SetView(frame, views[view].ViewProjection, frame / 60f);
            gl.BindTexture(TextureTarget.Texture2D, run.Texture);
            // The offset is in bytes: a quad has 6 indices of 4 bytes, so a run from quad 2 starts
            // at byte 48.
            gl.DrawElements(PrimitiveType.Triangles, (uint)run.Count * 6, DrawElementsType.UnsignedInt, (void*)(run.First * 24));
        }

        window.Show();
    }

    /// <summary>Leaves the library as the engine expects it.</summary>
    public void GiveBack()
    {
        // This brings back the engine's index buffer as well; the corner buffer is not part of the
        // vertex array and is bound separately.
        gl.BindVertexArray(engineShape);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, engineCorners);
    }

    /// <summary>Each look has a program of its own, which keeps the look's values.</summary>
    private Run[] MakeRuns(DrawList picture)
    {
        var textures = new GlTextures(gl);
        var programs = new Dictionary<(int View, string Name, bool IsSolid, MaterialValues? Own, MaterialValues? Shared), GlProgram>();
        var made = new List<Run>();
        foreach (ref readonly var batch in picture.Batches)
        {
            var view = views[batch.View];
            var clip = batch.Clip is { } part ? part.Intersect(view.Viewport) : view.Viewport;
            // What is clipped away entirely or has no ready texture is left out here, once, and
            // costs Draw nothing.
            if (clip.Width <= 0 || clip.Height <= 0 || !GlTextures.IsReady(batch.Texture))
                continue;
            // The view is part of the key, so two views never share a program. Depth counts only
            // where the view has it.
            var look = (batch.View, batch.Material?.Program ?? "default", batch.IsSolid && view.HasDepth, batch.Values, batch.Material?.Values);
            if (!programs.TryGetValue(look, out var program))
            {
                programs.Add(look, program = new GlProgram(gl, look.Item2, look.Item3));
                program.SetValues(batch.Values, batch.Material?.Values, textures);
            }

            // Where there is no picture, the plain white one stands.
            textures.Bind(batch.Texture, 0);
            // The binding is read back from the active unit, so unit 0 must be active, whatever
            // was used before.
            gl.ActiveTexture(TextureUnit.Texture0);
            made.Add(new Run(batch.View, program, (uint)gl.GetInteger(GetPName.TextureBinding2D), clip, batch.IsSolid, batch.FirstQuad, batch.QuadCount));
        }

        return [.. made];
    }

    private void Begin(in DrawView view)
    {
        gl.Viewport((int)view.Viewport.X, (int)view.Viewport.Y, (uint)view.Viewport.Width, (uint)view.Viewport.Height);
        // Clearing is limited by the scissor, not by the viewport, so the clip of the previous run
        // must be replaced first.
        Clip(view.Viewport);
        if (view.ClearColor is { } color)
        {
            gl.ClearColor(color.R, color.G, color.B, color.A);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }

        if (!view.HasDepth)
        {
            gl.Disable(EnableCap.DepthTest);
            return;
        }

        gl.Enable(EnableCap.DepthTest);
        // A run that isn't solid turns depth writing off, and the clearing below would then have
        // no effect.
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    private void Clip(in Rect part) => gl.Scissor((int)part.X, (int)part.Y, (uint)part.Width, (uint)part.Height);

    private readonly record struct Run(int View, GlProgram Program, uint Texture, Rect Clip, bool IsSolid, int First, int Count);
}
