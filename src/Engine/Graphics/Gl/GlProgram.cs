/*
 * Builds an OpenGL program from texts embedded in the assembly and keeps track of the values it
 * holds. The constructor compiles, links and then asks the driver which uniforms are there, so a
 * look's text alone decides which names SetValues serves. For each batch the caller goes through
 * Use, SetView and SetValues in this order, because uniforms are sent to the program in use.
 * Matrix, time and numbers are sent only on change.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A compiled way of drawing, with the values that it was last given.</summary>
internal sealed unsafe class GlProgram
{
    private readonly GL gl;
    private readonly uint id;
    private readonly int viewProjection;
    private readonly int time;
    private readonly Value[] values;

    /// <param name="gl">The context.</param>
    /// <param name="name">The program's name; its text is one of the files beside this class.</param>
    /// <param name="isSolid">Whether half transparent parts are left out, so that the rest can write depth.</param>
    public GlProgram(GL gl, string name, bool isSolid)
    {
        this.gl = gl;
        var common = Read("common.frag")!;
        // The define goes behind the version line, which GLSL wants first. The look's text is
        // appended to the common one and so brings no version line itself.
        var start = isSolid ? common.Replace("#version 330 core", "#version 330 core\n#define SOLID") : common;
        // GlDisplay catches this, like a compile error, and falls back to the default program.
        var look = Read(name + ".frag") ?? throw new ArgumentException($"There is no drawing program \"{name}\".");
        id = Link(name, Compile(name, ShaderType.VertexShader, Read("common.vert")!), Compile(name, ShaderType.FragmentShader, start + look));
        viewProjection = gl.GetUniformLocation(id, "viewProjection");
        time = gl.GetUniformLocation(id, "time");
        // The sampler settings here and in FindValues apply to the program in use. Unit 0 is kept
        // for the batch's own picture.
        gl.UseProgram(id);
        gl.Uniform1(gl.GetUniformLocation(id, "picture"), 0);
        values = FindValues();
    }

    /// <summary>The view that the program was last told, so that it is told once.</summary>
    public long View { get; private set; } = -1;

    public void Use() => gl.UseProgram(id);

    public void SetView(long view, in Matrix4x4 matrix, float now)
    {
        if (View == view)
            return;
        View = view;
        // The 16 floats go over untransposed: .NET's rows are read as columns, which suits a
        // shader that multiplies matrix by vector where System.Numerics has the vector first.
        fixed (float* first = &matrix.M11)
            gl.UniformMatrix4(viewProjection, 1, false, first);
        gl.Uniform1(time, now);
    }

    /// <summary>Hands over the named values: a thing's own go before its material's, and those before what the program says.</summary>
    public void SetValues(MaterialValues? own, MaterialValues? shared, GlTextures textures)
    {
        for (var i = 0; i < values.Length; i++)
        {
            // By reference, since Value is a struct and a change to a copy of Current would be
            // lost.
            ref var value = ref values[i];
            if (value.TextureUnit > 0)
            {
                // A missing set gives null, which is not true either, so the search goes on to the
                // material's and ends with no texture.
                if (own?.Textures.TryGetValue(value.Name, out var texture) != true && shared?.Textures.TryGetValue(value.Name, out texture) != true)
                    texture = null;
                // Bound each time without comparing, because the units belong to the context and
                // another program may have changed them.
                textures.Bind(texture, value.TextureUnit);
                continue;
            }

            if (own?.Numbers.TryGetValue(value.Name, out var number) != true && shared?.Numbers.TryGetValue(value.Name, out number) != true)
                number = value.Default;
            if (number == value.Current)
                continue;
            value.Current = number;
            Send(value);
        }
    }

    /// <summary>
    /// Answers null for a missing resource; only the look's name comes from outside, so only there
    /// is it checked.
    /// </summary>
    private static string? Read(string file)
    {
        using var stream = typeof(GlProgram).Assembly.GetManifestResourceStream(file);
        if (stream is null)
            return null;
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    private uint Compile(string name, ShaderType type, string text)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, text);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"The drawing program \"{name}\" is faulty: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }

    private uint Link(string name, uint vertexShader, uint fragmentShader)
    {
        var program = gl.CreateProgram();
        gl.AttachShader(program, vertexShader);
        gl.AttachShader(program, fragmentShader);
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"The drawing program \"{name}\" is faulty: {gl.GetProgramInfoLog(program)}");
        // Only marks the shaders; they stay as long as the program they are attached to.
        gl.DeleteShader(vertexShader);
        gl.DeleteShader(fragmentShader);
        return program;
    }

    /// <summary>
    /// Lists the active uniforms. One that the text declares but doesn't use may be dropped by the
    /// driver, and values of that name then have no effect.
    /// </summary>
    private Value[] FindValues()
    {
        var found = new List<Value>();
        var nextUnit = 1;
        var count = gl.GetProgram(id, ProgramPropertyARB.ActiveUniforms);
        for (var i = 0u; i < count; i++)
        {
            var name = gl.GetActiveUniform(id, i, out _, out var type);
            if (name is "viewProjection" or "time" or "picture")
                continue;
            var value = new Value { Name = name, Location = gl.GetUniformLocation(id, name), Type = type };
            if (type == UniformType.Sampler2D)
            {
                value.TextureUnit = nextUnit++;
                gl.Uniform1(value.Location, value.TextureUnit);
            }
            else
            {
                // Reads what the text initialises the uniform to. Only as many floats as the type
                // has are written: a vec2 of 0.5 and 2 gives (0.5, 2, 0, 0).
                gl.GetUniform(id, value.Location, (float*)&value.Default);
                value.Current = value.Default;
            }

            found.Add(value);
        }

        return [.. found];
    }

    private void Send(in Value value)
    {
        var number = value.Current;
        switch (value.Type)
        {
            case UniformType.Float:
                gl.Uniform1(value.Location, number.X);
                break;
            case UniformType.FloatVec2:
                gl.Uniform2(value.Location, number.X, number.Y);
                break;
            case UniformType.FloatVec3:
                gl.Uniform3(value.Location, number.X, number.Y, number.Z);
                break;
            // Whatever is not one of the types above is sent as four floats, as a vec4 needs.
            default:
                gl.Uniform4(value.Location, number.X, number.Y, number.Z, number.W);
                break;
        }
    }

    private struct Value
    {
        public string Name;
        public int Location;
        public UniformType Type;
        /// <summary>
        /// From 1 upwards for a texture; 0 marks a number.
        /// </summary>
        public int TextureUnit;
        public Vector4 Default;
        public Vector4 Current;
    }
}
