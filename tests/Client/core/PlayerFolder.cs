using Brannock.Settings;
using Engine;

namespace Client.Tests;

/// <summary>A new player's folder for one test.</summary>
internal sealed class PlayerFolder : IDisposable
{
    private readonly string old = Files.Persistent;

    public PlayerFolder()
    {
        Files.Persistent = Directory.CreateTempSubdirectory("player").FullName;
    }

    public static string PathOf(params string[] names) => Path.Combine([Files.Persistent, .. names]);

    public void Dispose()
    {
        SettingsManager.ClearCache();
        ClientIdHelper.SaveClientId("", "", true);
        ClientIdHelper.LoadClientId();
        Directory.Delete(Files.Persistent, true);
        Files.Persistent = old;
    }
}
