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

    public void Dispose()
    {
        Forget();
        Directory.Delete(Files.Persistent, true);
        Files.Persistent = old;
    }

    /// <summary>Another program would know nobody who has played before, nor what they have chosen.</summary>
    private static void Forget()
    {
        if (!Stage.IsHere)
            _ = new Stage();
        Directory.CreateDirectory(PathOf("data", "settings"));
        SettingsManager.ClearCache();
        GameDatabase.LoadLocalSettings();
        ClientIdHelper.SaveClientId("", "", true);
        ClientIdHelper.LoadClientId();

        // The settings of this empty folder are known by now, and would hide those that a test puts there.
        SettingsManager.ClearCache();
        Array.ForEach(Directory.GetFiles(Files.Persistent), File.Delete);
        Directory.Delete(PathOf("data"), true);
    }
}
