using System.Runtime.CompilerServices;
using Brannock.Settings;
using Engine;

namespace Client.Tests;

/// <summary>A game that does nothing but save its settings. It answers with the number that it has found in them.</summary>
internal static class KilledSaver
{
    public const string Role = "saver";

    /// <summary>The last number that was surely saved in a folder.</summary>
    public static int LastSaved(string folder) => BitConverter.ToInt32(File.ReadAllBytes(MarkIn(folder)));

    [ModuleInitializer]
    internal static void RunIfAsked()
    {
        if (!KilledGame.IsAskedFor(Role))
            return;
        // The console's own reader would wait here and now.
        using var orders = new StreamReader(Console.OpenStandardInput());
        for (var folder = orders.ReadLine(); folder is not null;)
        {
            Files.Persistent = folder;
            var settings = SettingsManager.GetSettings<CountedSettings>("player");
            if (!settings.IsWhole)
                throw new InvalidDataException("The settings are mixed up.");
            using var mark = File.OpenHandle(MarkIn(folder), FileMode.OpenOrCreate, FileAccess.Write);
            RandomAccess.Write(mark, BitConverter.GetBytes(settings.Count), 0);
            Console.WriteLine(settings.Count);
            var next = orders.ReadLineAsync();
            while (!next.IsCompleted)
            {
                settings.Count++;
                SettingsManager.Save(false);
                RandomAccess.Write(mark, BitConverter.GetBytes(settings.Count), 0);
            }

            SettingsManager.ClearCache();
            folder = next.Result;
        }

        Environment.Exit(0);
    }

    private static string MarkIn(string folder) => Path.Combine(folder, "saved");
}
