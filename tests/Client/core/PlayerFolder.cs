using Brannock.Settings;
using Engine;

namespace Client.Tests;

/// <summary>A player's folder of its own for one test. There is one such folder a program, so tests that need it wait for each other.</summary>
internal sealed class PlayerFolder : IDisposable
{
    private static readonly SemaphoreSlim Free = new(1);
    private readonly string old;

    public PlayerFolder()
    {
        Free.Wait();
        old = Files.Persistent;
        Files.Persistent = Directory.CreateTempSubdirectory("player").FullName;
    }

    public static string PathOf(params string[] names) => Path.Combine([Files.Persistent, .. names]);

    public void Dispose()
    {
        SettingsManager.ClearCache();
        Directory.Delete(Files.Persistent, true);
        Files.Persistent = old;
        Free.Release();
    }
}
