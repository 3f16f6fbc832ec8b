/*
 * Wraps one path on the disk: each read opens the file again, and each save ends in Files.Write
 * with the current path.
 */
using Brannock.Serialization;
using Brannock.Utility;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brannock.FileSystem;

/// <summary>A file, which need not exist before it is saved. A save replaces it whole.</summary>
public sealed class FileSystemFile(string path) : FileSystemEntry
{
    private FileInfo info = new(path);

    public override bool IsDirectory => false;

    protected override FileSystemInfo Info => info;

    /// <summary>
    /// Nothing is read here; only the path changes, and later reads and saves go to the new place.
    /// </summary>
    public override void Load(string path) => info = new FileInfo(path);

    public byte[] GetData() => File.ReadAllBytes(Path);

    public void Save(string text) => Files.Write(Path, text);

    public void Save(JObject json, Formatting formatting) => Save(JsonMapper.ToText(json, formatting == Formatting.Indented));

    public void Save(byte[] bytes) => Files.Write(Path, bytes);

    public T ToJson<T>()
        where T : new()
    {
        var record = new T();
        // Without the interface the declared keys decide, and the fresh record stands in when the
        // mapper gives null.
        if (record is not IJsonSerialize)
            return JsonMapper.FromJson<T>(JsonMapper.Parse(File.ReadAllText(Path))) ?? record;
        using var text = File.OpenText(Path);
        JsonDataReader.DeserializeObject(JsonTokens.Read(text), ref record);
        return record;
    }

    /// <summary>
    /// Goes by declared keys even for a record that implements IJsonSerialize, unlike ToJson; read
    /// errors arrive in the result.
    /// </summary>
    public void ToJsonAsync<T>(Action<FileReadResult>? onReadComplete, bool runCallbackOnMainThread)
        where T : new()
        => FileUtilsAsync.ReadFileAsJson<T>(Path, onReadComplete, runCallbackOnMainThread);
}
