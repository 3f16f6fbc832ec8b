using Silk.NET.OpenGL;
using static SDL.SDL3;

/// <summary>A program that does nothing but show an empty window: what any start costs on this machine.</summary>
internal static unsafe class EmptyWindow
{
    /// <summary>The word on the command line that makes this program one.</summary>
    public const string Word = "--empty-window";

    public static void Show()
    {
        SDL_Init(SDL.SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_GL_SetAttribute(SDL.SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL.SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL.SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL.SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        var window = SDL_CreateWindow("Empty", 720, 1280, SDL.SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var context = SDL_GL_CreateContext(window);
        if (context == null)
            throw new InvalidOperationException($"No window: {SDL_GetError()}");
        var gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        SDL_GL_SwapWindow(window);
        gl.Finish();
        Console.WriteLine("ok");
        SDL_Quit();
    }
}
