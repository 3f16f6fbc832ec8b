using System.Diagnostics;
using System.Runtime.CompilerServices;
using Brannock.Settings;
using Engine;

namespace Client.Tests;

/// <summary>This program started once more, which does nothing but save settings until it is killed.</summary>
internal static class KilledSaver
{
    private const string FolderVariable = "SAVE_SETTINGS_IN";
    private static readonly TimeSpan LongestLife = TimeSpan.FromSeconds(30);

    /// <summary>Starts it; its output is the number that it found, then each number that it has saved.</summary>
    public static Process Start(string folder)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Client.Tests" + (OperatingSystem.IsWindows() ? ".exe" : ""));
        return Process.Start(new ProcessStartInfo(program) { RedirectStandardOutput = true, Environment = { [FolderVariable] = folder } })!;
    }

    [ModuleInitializer]
    internal static void RunIfAsked()
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is not { } folder)
            return;
        Files.Persistent = folder;
        var settings = SettingsManager.GetSettings<CountedSettings>("player");
        if (!settings.IsWhole)
            throw new InvalidDataException("The settings are mixed up.");
        Console.WriteLine(settings.Count);
        for (var life = Stopwatch.StartNew(); life.Elapsed < LongestLife; settings.Count++)
        {
            SettingsManager.Save(false);
            Console.WriteLine(settings.Count);
        }

        Environment.Exit(0);
    }
}
