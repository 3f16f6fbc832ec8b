using Engine;

namespace Desktop;

/// <summary>Decides what the player sees first.</summary>
internal static class Start
{
    public static void Run(Options options, Stage stage, Func<string> server)
    {
    }
}
