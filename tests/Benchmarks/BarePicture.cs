using Engine;
using Silk.NET.OpenGL;
using static SDL.SDL3;

/// <summary>A picture that the engine has drawn, drawn again by nothing but calls of the graphics library: its corners are written, handed over and shown in every frame.</summary>
internal sealed unsafe class BarePicture
{
    private const string VertexProgram = """
        #version 330 core
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 place;
        layout(location = 2) in vec4 color;
        uniform mat4 view;
        out vec2 uv;
        out vec4 tint;
        void main() { gl_Position = view * vec4(position, 1.0); uv = place; tint = color; }
        """;

    private const string PixelProgram = """
        #version 330 core
        in vec2 uv;
        in vec4 tint;
        uniform sampler2D picture;
        out vec4 result;
        void main() { result = texture(picture, uv) * tint; }
        """;

    private readonly GL gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
    private readonly Window window;
    private readonly Vertex[] model;
    private readonly Vertex[] written;
    private readonly (uint Texture, int First, int Count)[] runs;
    private readonly uint program;
    private readonly uint shape;
    private readonly uint corners;
    private readonly uint engineShape;
    private readonly uint engineCorners;

    public BarePicture(Window window, DrawList picture)
    {
        this.window = window;
        model = picture.Vertices.ToArray();
        written = new Vertex[model.Length];
        runs = [.. picture.Batches.ToArray().Select(run => ((uint)(run.Texture?.DisplayId ?? 0), run.FirstQuad, run.QuadCount))];
        engineShape = (uint)gl.GetInteger(GetPName.VertexArrayBinding);
        engineCorners = (uint)gl.GetInteger(GetPName.ArrayBufferBinding);

        program = gl.CreateProgram();
        foreach (var (type, text) in new[] { (ShaderType.VertexShader, VertexProgram), (ShaderType.FragmentShader, PixelProgram) })
        {
            var part = gl.CreateShader(type);
            gl.ShaderSource(part, text);
            gl.CompileShader(part);
            gl.AttachShader(program, part);
        }

        gl.LinkProgram(program);
        gl.UseProgram(program);
        var view = picture.Views[0].ViewProjection;
        gl.UniformMatrix4(gl.GetUniformLocation(program, "view"), 1, false, &view.M11);

        shape = gl.GenVertexArray();
        corners = gl.GenBuffer();
        gl.BindVertexArray(shape);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, 24, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, 24, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, 24, (void*)20);
        for (var i = 0u; i < 3; i++)
            gl.EnableVertexAttribArray(i);
        var indices = new ushort[model.Length / 4 * 6];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / 6 * 4 + "012023"[i % 6] - '0');
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
        GiveBack();
    }

    public void Draw()
    {
        for (var i = 0; i < model.Length; i++)
            written[i] = model[i];
        gl.BindVertexArray(shape);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, written, BufferUsageARB.StreamDraw);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.UseProgram(program);
        gl.ActiveTexture(TextureUnit.Texture0);
        foreach (var (texture, first, count) in runs)
        {
            gl.BindTexture(TextureTarget.Texture2D, texture);
            gl.DrawElements(PrimitiveType.Triangles, (uint)count * 6, DrawElementsType.UnsignedShort, (void*)(first * 12));
        }

        window.Show();
    }

    /// <summary>Leaves the library as the engine expects it.</summary>
    public void GiveBack()
    {
        gl.BindVertexArray(engineShape);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, engineCorners);
    }
}
