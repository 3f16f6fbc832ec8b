using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Brannock.Serialization;
using Brannock.Utility;
using Engine;

/// <summary>Keeps the texts of all languages that were ever loaded, in memory and in a file each.</summary>
/// <param name="folderName">The folder in the player's data folder.</param>
public sealed class LanguageCache
{
    private readonly Dictionary<string, LanguageData> entries = [];
    private readonly string cacheFolderPath;

    public LanguageCache(string folderName)
    {
        SaveQueue.Finish();
        cacheFolderPath = GameDataUtils.EnsureDataFolder(folderName);
        if (!Directory.Exists(cacheFolderPath))
            return;
        foreach (var file in Directory.GetFiles(cacheFolderPath, FileName("*")))
        {
            if (FileUtils.LoadJsonFile<LanguageData>(file) is { } data && LanguageData.IsCode(data.LanguageCode))
                entries[data.LanguageCode] = data;
        }
    }

    public bool TryGetCsv(string languageCode, [NotNullWhen(true)] out LanguageData? data) => entries.TryGetValue(languageCode, out data);

    /// <summary>Takes a language in, and saves all.</summary>
    public void Set(LanguageData data)
    {
        if (!LanguageData.IsCode(data.LanguageCode))
            throw new ArgumentException($"{data.LanguageCode} names no language.", nameof(data));
        entries[data.LanguageCode] = data;
        Save();
    }

    /// <summary>What cannot be saved is only loaded anew the next time.</summary>
    public void Save()
    {
        foreach (var (code, data) in entries)
        {
            var (path, json) = (Path.Combine(cacheFolderPath, FileName(code)), JsonMapper.ToJson(data));
            SaveQueue.Add(path, () =>
            {
                if (!FileUtils.SafeSaveJson(path, json, out var error))
                    Log.Warning($"[LanguageCache]: {error!.Message}");
            });
        }
    }

    public void ClearCache()
    {
        SaveQueue.Finish();
        entries.Clear();
        if (Directory.Exists(cacheFolderPath))
            Directory.Delete(cacheFolderPath, true);
        Directory.CreateDirectory(cacheFolderPath);
    }

    private static string FileName(string code) => string.Format(CultureInfo.InvariantCulture, GameDatabase.LOC_FILE_NAME_FORMAT, code);
}
