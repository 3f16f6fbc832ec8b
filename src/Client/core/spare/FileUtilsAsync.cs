using Engine;

namespace Brannock.Utility;

/// <summary>Reads whole files in the background; see <see cref="AsyncFileReader"/> for where the callbacks run.</summary>
public static class FileUtilsAsync
{
    public static void ReadFileAsText(string path, Action<FileReadResult>? onComplete, bool runCallbackOnMainThread)
        => Start(new AsyncFileReader(path, onComplete, runCallbackOnMainThread));

    /// <summary>Reads a record whose members declare their keys.</summary>
    public static void ReadFileAsJson<T>(string path, Action<FileReadResult>? onComplete, bool runCallbackOnMainThread)
        where T : new()
        => Start(new AsyncJsonReader<T>(path, onComplete, JsonReadMode.JsonGeneric, runCallbackOnMainThread));

    /// <summary>Reads a record that reads itself.</summary>
    public static void ReadFileAsCustomJson<T>(string path, Action<FileReadResult>? onComplete, bool runCallbackOnMainThread)
        where T : new()
        => Start(new AsyncJsonReader<T>(path, onComplete, JsonReadMode.JsonCustom, runCallbackOnMainThread));

    private static void Start(AsyncFileReader reader)
    {
        if (reader.RunCallbackOnMainThread)
            ThreadCallbackDispatcher.InitializeIfNeeded();
        Background.Run(() => reader.ReadFile(null));
    }
}
