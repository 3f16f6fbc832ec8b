using System.Runtime.CompilerServices;
using Brannock.Settings;
using Engine;

namespace Client.Tests;

/// <summary>
/// A game that does nothing but update itself. When it is up to date it answers with what all bundles hold; the next line has it look for
/// another update.
/// </summary>
internal static class KilledUpdate
{
    public const string Role = "updater";
    public const string ServerVariable = "UPDATE_BUNDLES_FROM";

    /// <summary>What came with the program, which no kill can touch.</summary>
    public static string ShippedFor(string folder) => Path.Combine(Path.GetDirectoryName(folder)!, "shipped");

    [ModuleInitializer]
    internal static void RunIfAsked()
    {
        if (!KilledGame.IsAskedFor(Role))
            return;
        while (Console.ReadLine() is { } folder)
        {
            Files.Persistent = folder;
            Files.Shipped = ShippedFor(folder);
            using var stage = new SteppedStage();
            var game = new BundleGame(new Uri(Environment.GetEnvironmentVariable(ServerVariable)!));
            game.StartWhole(stage);
            var names = game.Service.Sources.GetAssetBundleNames("");
            Console.WriteLine($"{game.Result!.UpdateResult} {string.Join(' ', names.Zip(game.Read(stage, names), (name, text) => $"{name}={text}"))}");
            Console.ReadLine();
            game.Update();
            stage.Await(() => game.Result is not null);
            Console.WriteLine(game.Result.UpdateResult);
            SettingsManager.ClearCache();
        }

        Environment.Exit(0);
    }
}
