using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Security;
using Engine;

/// <summary>
/// Lines of the game's own: who wrote them and when. An empty one only says that the method ran.
/// They end once the game's engine is made, unless somebody wants to read on. Writing one never fails.
/// </summary>
public static class GameLog
{
    /// <summary>Whether lines are written all through the run.</summary>
    public static bool StaysOn { get; set; }

    /// <summary>No lines are written as long as this exists.</summary>
    public static Component? Silencer { get; set; }

    /// <param name="message">Its placeholders {0}, {1} … take the arguments; without any it stays as it is, braces too.</param>
    /// <param name="args">What the message tells of.</param>
    [DynamicSecurityMethod]
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void Output(string message = "", params ReadOnlySpan<object?> args)
    {
        if (IsOn)
            Log.Info(LogText(new StackFrame(1), message, args));
    }

    /// <inheritdoc cref="Output"/>
    [DynamicSecurityMethod]
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void ErrorOutput(string message = "", params ReadOnlySpan<object?> args)
    {
        if (IsOn)
            Log.Error(LogText(new StackFrame(1), message, args));
    }

    private static bool IsOn => StaysOn || !Silencer.Exists();

    private static string LogText(StackFrame caller, string message, ReadOnlySpan<object?> args)
    {
        var now = (Stage.IsHere ? Stage.Current.Clock.Provider : TimeProvider.System).GetLocalNow();
        var line = $"***** ({now.Hour}:{now.Minute}:{now.Second}.{now.Millisecond}) [{NameOf(caller)}]";
        return message.Length == 0 ? line : $"{line} {Fill(message, args)}";
    }

    /// <summary>The steps of a task and the bodies of lambdas count as the method that they stand in.</summary>
    private static string NameOf(StackFrame caller)
    {
        var method = caller.GetMethod();
        var type = method?.DeclaringType;
        var name = method?.Name;
        while (type is { DeclaringType: { } outer } && type.Name.StartsWith('<'))
        {
            if (type.Name.IndexOf('>') is > 1 and var end)
                name = type.Name[1..end];
            type = outer;
        }

        return $"{type?.FullName} : {(name?.StartsWith('<') == true ? name[1..name.IndexOf('>')] : name)}";
    }

    private static string Fill(string message, ReadOnlySpan<object?> args)
    {
        if (args.IsEmpty)
            return message;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, message, args);
        }
        catch (Exception)
        {
            // A line that cannot be put together must not stop the game.
            return message;
        }
    }
}
