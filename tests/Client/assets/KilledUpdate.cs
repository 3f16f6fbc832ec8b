using System.Diagnostics;
using System.Runtime.CompilerServices;
using Engine;

namespace Client.Tests;

/// <summary>This program started once more, as a game that does nothing but update itself until it is killed.</summary>
internal static class KilledUpdate
{
    private const string FolderVariable = "UPDATE_BUNDLES_IN";
    private const string ServerVariable = "UPDATE_BUNDLES_FROM";
    private static readonly TimeSpan LongestLife = TimeSpan.FromSeconds(60);

    /// <summary>
    /// Starts it. When it is up to date it writes down what all bundles hold; each line that it is given then has it look for another update.
    /// </summary>
    public static Process Start(string folder, Uri apiAddress)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Client.Tests" + (OperatingSystem.IsWindows() ? ".exe" : ""));
        return Process.Start(new ProcessStartInfo(program)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { [FolderVariable] = folder, [ServerVariable] = apiAddress.AbsoluteUri },
        })!;
    }

    [ModuleInitializer]
    internal static void RunIfAsked()
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is not { } folder)
            return;
        Files.Persistent = folder;
        Files.Shipped = Path.Combine(folder, "shipped");
        using var end = new System.Threading.Timer(_ => Environment.Exit(1), null, LongestLife, Timeout.InfiniteTimeSpan);
        using var stage = new SteppedStage();
        var game = new BundleGame(new Uri(Environment.GetEnvironmentVariable(ServerVariable)!));
        game.StartWhole(stage);
        do
        {
            Console.WriteLine($"{game.Result!.UpdateResult} {string.Join(' ', game.Service.Sources.GetAssetBundleNames("").Select(name => $"{name}={game.Read(stage, name)}"))}");
            Console.ReadLine();
            game.Update();
            stage.Await(() => game.Result is not null);
        }
        while (game.Dialogs == 0);
        Environment.Exit(0);
    }
}
