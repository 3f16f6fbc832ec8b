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
        Forget();
    }

    public static string PathOf(params string[] names) => Path.Combine([Files.Persistent, .. names]);

    /// <summary>Another program would know nobody who has played before.</summary>
    private static void Forget()
    {
        Directory.CreateDirectory(PathOf("data", "settings"));
        SettingsManager.ClearCache();
        ClientIdHelper.SaveClientId("", "", true);
        ClientIdHelper.LoadClientId();
        Array.ForEach(Directory.GetFiles(Files.Persistent), File.Delete);
        Directory.Delete(PathOf("data"), true);
    }

    public void Dispose()
    {
        SettingsManager.ClearCache();
        Directory.Delete(Files.Persistent, true);
        Files.Persistent = old;
    }
}
