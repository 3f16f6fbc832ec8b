using System.Text;
using Brannock.Serialization;
using Engine;

namespace Brannock.Utility;

/// <summary>The folder that holds the player's own files, and whole files in it, encrypted if wanted.</summary>
public static class GameDataUtils
{
    private const string DATA_PATH = "data/";
    private const string EndMark = "[EOF]";

    public static string DataPath => FileUtils.CombinePath(Files.Persistent, DATA_PATH);

    /// <summary>Deletes what a crash has left half written. To be called before anything else writes in the folder.</summary>
    public static void RemoveUnfinishedFiles()
    {
        if (!Directory.Exists(DataPath))
            return;
        foreach (var file in Directory.GetFiles(DataPath, "*" + PendingFile.Ending, SearchOption.AllDirectories))
            File.Delete(file);
    }

    /// <summary>Deletes all in the data folder but one folder.</summary>
    public static void Clear(string keptFolder)
    {
        SaveQueue.Finish();
        if (!Directory.Exists(DataPath))
            return;
        Array.ForEach(Directory.GetFiles(DataPath), File.Delete);
        foreach (var folder in Directory.GetDirectories(DataPath).Where(folder => Path.GetFileName(folder) != keptFolder))
            FileUtils.SafeDeleteFolder(folder, true);
    }

    public static bool DataFileExists(string fileName) => File.Exists(PathOf(fileName));

    /// <summary>Makes a folder in the data folder when it is missing and answers its full path, also when that fails.</summary>
    public static string EnsureDataFolder(string folderName)
    {
        var path = PathOf(folderName);
        FileUtils.EnsurePath(path);
        return path;
    }

    public static void Save(string fileName, string text, bool encryption)
    {
        if (!FileUtils.SafeSaveBytes(PathOf(fileName), Encode(text, encryption), out var error))
            Log.Error($"[GameDataUtils::Save]: エラー：{error}");
    }

    public static void Save(byte[] bytes, string fileName, bool encryption) => Save(fileName, Encoding.UTF8.GetString(bytes), encryption);

    public static string? Load(string fileName, bool encryption)
    {
        var path = PathOf(fileName);
        return File.Exists(path) ? Decode(File.ReadAllBytes(path), encryption) : null;
    }

    public static void Delete(string fileName) => File.Delete(PathOf(fileName));

    public static void Save<T>(T record, string name, bool encryption)
        where T : notnull
        => Files.Write(RecordPathOf(name), Encode(JsonMapper.ToText(JsonMapper.ToJson(record)) + EndMark, encryption));

    public static void Save<T>(T record, bool encryption)
        where T : notnull
        => Save(record, typeof(T).Name, encryption);

    /// <summary>Reads a record; nothing when there is none, or none that can be read.</summary>
    public static T? Load<T>(string name, bool encryption)
    {
        var path = RecordPathOf(name);
        if (!File.Exists(path))
            return default;
        var text = Decode(File.ReadAllBytes(path), encryption);
        var end = text.LastIndexOf(EndMark, StringComparison.Ordinal);
        try
        {
            return JsonMapper.FromJson<T>(JsonMapper.Parse(end < 0 ? text : text[..end]));
        }
        catch (Newtonsoft.Json.JsonException error)
        {
            Log.Error($"[GameDataUtil:Load]: Could not load file: {name}. Error: {error.Message}");
            return default;
        }
    }

    public static T? Load<T>(bool encryption) => Load<T>(typeof(T).Name, encryption);

    public static void Delete<T>(string name) => File.Delete(RecordPathOf(name));

    public static void Delete<T>() => Delete<T>(typeof(T).Name);

    private static string PathOf(string name) => FileUtils.CombinePathInside(DataPath, name);

    private static string RecordPathOf(string name) => Path.ChangeExtension(PathOf(name), ".json");

    private static byte[] Encode(string text, bool encryption) => encryption ? Crypt.Encrypt(text, CryptType.AES) : Encoding.UTF8.GetBytes(text);

    private static string Decode(byte[] bytes, bool encryption) => encryption ? Crypt.Decrypt(bytes, CryptType.AES) : Encoding.UTF8.GetString(bytes);
}
