using System.Runtime.CompilerServices;
using Engine;

/// <summary>Lines of the game's own: who wrote them and when. An empty one only says that the method ran.</summary>
public static class GameLog
{
    public static void Output(string message = "", [CallerFilePath] string file = "", [CallerMemberName] string method = "") =>
        Log.Info(LogText(message, file, method));

    public static void ErrorOutput(string message = "", [CallerFilePath] string file = "", [CallerMemberName] string method = "") =>
        Log.Error(LogText(message, file, method));

    private static string LogText(string message, string file, string method)
    {
        var now = Stage.Current.Clock.Provider.GetLocalNow();
        var line = $"***** ({now.Hour}:{now.Minute}:{now.Second}.{now.Millisecond}) [{Path.GetFileNameWithoutExtension(file)} : {method}]";
        return message.Length == 0 ? line : $"{line} {message}";
    }
}
