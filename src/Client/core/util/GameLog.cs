using System.Globalization;
using System.Runtime.CompilerServices;
using Engine;

/// <summary>
/// Lines of the game's own: who wrote them and when. An empty one only says that the method ran.
/// They end once the game's engine is made, unless somebody wants to read on.
/// </summary>
public static class GameLog
{
    /// <summary>Whether lines are written all through the run.</summary>
    public static bool StaysOn { get; set; }

    /// <summary>No lines are written as long as this exists.</summary>
    public static Component? Silencer { get; set; }

    /// <param name="message">Its placeholders {0}, {1} … take the arguments; without any it stays as it is, braces too.</param>
    /// <param name="args">What the message tells of.</param>
    /// <param name="method">Given by the compiler, like the file.</param>
    /// <param name="file">Named after the class.</param>
    public static void Output(string message = "", object?[]? args = null, [CallerMemberName] string method = "", [CallerFilePath] string file = "")
    {
        if (IsOn)
            Log.Info(LogText(message, args, method, file));
    }

    /// <inheritdoc cref="Output"/>
    public static void ErrorOutput(string message = "", object?[]? args = null, [CallerMemberName] string method = "", [CallerFilePath] string file = "")
    {
        if (IsOn)
            Log.Error(LogText(message, args, method, file));
    }

    private static bool IsOn => StaysOn || !Silencer.Exists();

    private static string LogText(string message, object?[]? args, string method, string file)
    {
        var now = (Stage.IsHere ? Stage.Current.Clock.Provider : TimeProvider.System).GetLocalNow();
        var line = $"***** ({now.Hour}:{now.Minute}:{now.Second}.{now.Millisecond}) [{Path.GetFileName(file).Split('.')[0]} : {method}]";
        if (args is not null)
            message = string.Format(CultureInfo.InvariantCulture, message, args);
        return message.Length == 0 ? line : $"{line} {message}";
    }
}
