using System.Text;
using Brannock.Serialization;
using Engine;
using Newtonsoft.Json.Linq;

namespace Brannock.Utility;

/// <summary>
/// Files that last: whoever reads one finds it as it was or as it should be, whenever the program was ended.
/// </summary>
public static class FileUtils
{
    /// <summary>The name under which a file is written before it takes its place.</summary>
    public static string CreateTempFileName(string path) => Path.ChangeExtension(path, ".tmp");

    /// <summary>Joins parts; an absolute one starts anew. For names from outside there is <see cref="CombinePathInside"/>.</summary>
    public static string CombinePath(params ReadOnlySpan<string> parts) => Path.Combine(parts);

    public static string CombinePathForwardSlash(params ReadOnlySpan<string> parts) => CombinePath(parts).Replace('\\', '/');

    public static string CombinePathAndCreateDirectory(params ReadOnlySpan<string> parts) => EnsurePath(CombinePath(parts));

    /// <summary>Joins a folder with a name that a server or a player has chosen; a name that leads out of the folder is an error.</summary>
    public static string CombinePathInside(string folder, string name)
    {
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(MakeValidFilePath(name), root);
        if (path.Length <= root.Length || !path.StartsWith(root, StringComparison.Ordinal))
            throw new ArgumentException($"'{name}' does not name anything inside a folder.", nameof(name));
        return path;
    }

    public static string MakeValidFilePath(string path) => path.Replace('/', Path.DirectorySeparatorChar).Replace('\\', Path.DirectorySeparatorChar);

    /// <summary>Makes a folder when it is missing and answers its full path; the empty text when that fails.</summary>
    public static string EnsurePath(string folder, bool isSetNoBackup = false)
    {
        try
        {
            return Directory.CreateDirectory(folder).FullName;
        }
        catch (Exception error)
        {
            Log.Error($"[FileUtil::EnsurePath]: エラー：{error}");
            return "";
        }
    }

    public static string EnsurePath(string folder, string fileName) => CombinePath(EnsurePath(folder), fileName);

    public static bool SafeSaveJson(string path, JObject json, out Exception? error)
        => Try(() => Replace(path, Encoding.UTF8.GetBytes(JsonMapper.ToText(json, true))), out error);

    public static bool SafeSaveBytes(string path, byte[] bytes, out Exception? error) => Try(() => Replace(path, bytes), out error);

    /// <summary>Reads what was saved last; nothing when there is no such file. A copy that was finished but could not take its place counts.</summary>
    public static JObject? SafeLoadJson(string path, out Exception? error)
    {
        SaveQueue.Finish();
        JObject? json = null;
        Try(() => json = LoadCopy(CreateTempFileName(path)) ?? (File.Exists(path) ? JsonMapper.Parse(File.ReadAllText(path)) : null), out error);
        return json;
    }

    public static bool SaveJsonFile<T>(string path, T record)
        where T : notnull
    {
        Files.Write(path, JsonMapper.ToText(JsonMapper.ToJson(record), true));
        return true;
    }

    /// <summary>Reads a record; nothing when the file is missing or holds no JSON object.</summary>
    public static T? LoadJsonFile<T>(string path)
    {
        if (!File.Exists(path))
            return default;
        var text = File.ReadAllText(path);
        JObject json;
        try
        {
            json = JsonMapper.Parse(text);
        }
        catch (Newtonsoft.Json.JsonException)
        {
            return default;
        }

        return JsonMapper.FromJson<T>(json);
    }

    public static bool SaveCompressedString(string path, string text, out Exception? error)
        => Try(() => Replace(path, StringUtil.Compress(text)), out error);

    public static bool SaveCompressedJson<T>(string path, T record, out Exception? error)
        where T : notnull
        => Try(() => Replace(path, StringUtil.Compress(JsonMapper.ToText(JsonMapper.ToJson(record)))), out error);

    public static JObject? LoadCompressedJson(string path)
        => File.Exists(path) ? JsonMapper.Parse(StringUtil.CreateFromCompressedStream(File.OpenRead(path))) : null;

    public static T? LoadCompressedJson<T>(string path) => LoadCompressedJson(path) is { } json ? JsonMapper.FromJson<T>(json) : default;

    public static T? LoadCompressedJson<T>(string path, out Exception? error)
    {
        T? record = default;
        Try(() => record = LoadCompressedJson<T>(path), out error);
        return record;
    }

    public static void SerializeJsonFile<T>(string path, T record)
        where T : IJsonSerialize
    {
        using var file = new PendingFile(path);
        using (var text = new StreamWriter(file.Stream, Encoding.UTF8, 2048, true))
            new JsonWriter(text).SerializeObject(record);
        file.Keep();
    }

    /// <summary>Reads a record; what keeps it from being read is logged, and nothing comes back.</summary>
    public static T? DeserializeJsonFile<T>(string path)
        where T : IJsonSerialize, new()
    {
        try
        {
            using var text = new StreamReader(path, Encoding.UTF8);
            return JsonDataReader.Deserialize<T>(JsonTokens.Read(text));
        }
        catch (Exception error)
        {
            Log.Error($"[DeserializeJsonFile]: エラー：　{error}");
            return default;
        }
    }

    /// <summary>Reads a text without holding up the frame; the callback comes on the main thread, with the operation that was answered.</summary>
    public static FileOperation<string> LoadFileAsync(string path, Action<FileOperation<string>>? callback)
    {
        ThreadCallbackDispatcher.InitializeIfNeeded();
        var operation = new FileOperation<string>(path, callback);
        Background.Run(() =>
        {
            try
            {
                operation.Set(File.ReadAllText(path), null);
            }
            catch (Exception error)
            {
                operation.Set(null, error);
            }

            ThreadCallbackDispatcher.Add(callback, operation);
        });
        return operation;
    }

    /// <summary>Copies a folder with all that is in it, over what the target holds under the same names.</summary>
    public static void DirectoryCopy(string source, string target)
    {
        Directory.CreateDirectory(target);
        foreach (var file in Directory.GetFiles(source))
            File.Copy(file, Path.Combine(target, Path.GetFileName(file)), true);
        foreach (var folder in Directory.GetDirectories(source))
            DirectoryCopy(folder, Path.Combine(target, Path.GetFileName(folder)));
    }

    public static bool SafeDeleteFolder(string folder, bool recursive)
    {
        if (!Directory.Exists(folder))
            return false;
        try
        {
            Directory.Delete(folder, recursive);
            return true;
        }
        catch (Exception error)
        {
            Log.Warning($"[SafeDeleteFolder]: フルだーを削除できませんでした：{error}");
            return false;
        }
    }

    /// <summary>Leaves out the paths that contain a shorter one of them.</summary>
    public static List<string> FilterSubfolders(IEnumerable<string> paths)
    {
        var left = paths.OrderBy(path => path.Length).ToList();
        for (var i = 0; i < left.Count; i++)
        {
            var shorter = left[i];
            left.RemoveAll(path => path.Length > shorter.Length && path.Contains(shorter, StringComparison.Ordinal));
        }

        return left;
    }

    /// <summary>The copy has a name that can be found again, in case the program ends before it takes the file's place.</summary>
    private static void Replace(string path, byte[] content)
    {
        var copy = CreateTempFileName(path);
        Files.Write(copy, content);
        Files.Move(copy, path);
    }

    private static JObject? LoadCopy(string copy)
    {
        if (!File.Exists(copy))
            return null;
        try
        {
            return JsonMapper.Parse(File.ReadAllText(copy));
        }
        catch (Exception)
        {
            File.Delete(copy);
            return null;
        }
    }

    private static bool Try(Action action, out Exception? error)
    {
        try
        {
            action();
            error = null;
            return true;
        }
        catch (Exception failure)
        {
            error = failure;
            return false;
        }
    }
}
