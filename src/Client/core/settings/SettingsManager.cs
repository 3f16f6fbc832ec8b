using Brannock.Utility;
using Engine;

namespace Brannock.Settings;

/// <summary>
/// Holds the records of settings by name. What has changed is saved every 30 seconds, and everything when the program loses or gains the
/// player's attention or ends. Only the end waits for the disk.
/// </summary>
public static class SettingsManager
{
    /// <summary>Where they lie in the data folder.</summary>
    public const string SETTINGS_FOLDER = "settings";

    private const double SaveInterval = 30;

    private static readonly Dictionary<string, ISettingsDataContainer> settings = [];

    public static bool IsDirty => settings.Values.Any(container => container.IsDirty);

    private static string Folder => FileUtils.CombinePath(GameDataUtils.DataPath, SETTINGS_FOLDER);

    /// <summary>Starts saving by itself, for as long as the engine object lives.</summary>
    public static void Initialize<T>(T gameEngine)
        where T : Component, IApplicationEvents
    {
        // A game that started anew may have left something to write.
        SaveQueue.Finish();
        GameDataUtils.RemoveUnfinishedFiles();
        Engine.Timer.Every(SaveInterval, () => SaveLater(false), gameEngine, true);
        gameEngine.OnApplicationFocusEvent += _ => SaveLater(true);
        gameEngine.OnApplicationPauseEvent += _ => SaveLater(true);
        gameEngine.OnApplicationQuitEvent += () => Save(true);
    }

    /// <summary>The record of a name, with its defaults when nothing was saved yet. A name always has the same type.</summary>
    public static T GetSettings<T>(string name)
        where T : SettingsDataBase, new()
    {
        if (settings.TryGetValue(name, out var known))
            return ((SettingsDataContainer<T>)known).Data;
        var container = new SettingsDataContainer<T>();
        var isLoaded = container.Load(PathOf(name));
        settings.Add(name, container);
        if (!isLoaded)
        {
            container.CreateDefault();
            Save(false);
        }

        return container.Data;
    }

    /// <summary>Begins a record anew with its defaults. The old one is no longer saved.</summary>
    public static T ResetSettings<T>(string name)
        where T : SettingsDataBase, new()
    {
        GetSettings<T>(name);
        settings[name].CreateDefault();
        return GetSettings<T>(name);
    }

    /// <summary>Saves what has changed, or everything when forced. It is on the disk when this returns, and the frame waits for that.</summary>
    public static void Save(bool isForced)
    {
        SaveLater(isForced);
        SaveQueue.Finish();
    }

    /// <summary>Saves what <see cref="Save"/> does, behind the frame.</summary>
    public static void SaveLater(bool isForced)
    {
        foreach (var (name, container) in settings)
        {
            if (isForced || container.IsDirty)
                container.Save(PathOf(name));
        }
    }

    /// <summary>Forgets all settings, saved ones too. Records that were handed out are no longer saved.</summary>
    public static void ClearCache()
    {
        SaveQueue.Finish();
        if (!Directory.Exists(Folder))
            return;
        Directory.Delete(Folder, true);
        Directory.CreateDirectory(Folder);
        settings.Clear();
    }

    private static string PathOf(string name) => FileUtils.CombinePath(Folder, name + ".json");
}
