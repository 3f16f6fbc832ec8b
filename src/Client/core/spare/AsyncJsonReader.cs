/*
 * Turns a file's text into a T within the base class's read, so an exception thrown here becomes
 * the result's error instead of reaching whoever started the read.
 */
using Brannock.Serialization;

namespace Brannock.Utility;

/// <summary>Reads a file in the background and makes a record of it.</summary>
public sealed class AsyncJsonReader<T>(string filePath, Action<FileReadResult>? onComplete, JsonReadMode readMode, bool runCallbackOnMainThread)
    : AsyncFileReader(filePath, onComplete, runCallbackOnMainThread)
    where T : new()
{
    public JsonReadMode ReadMode => readMode;

    protected override FileReadResult OnReadingFile(TextReader text)
    {
        if (ReadMode == JsonReadMode.JsonGeneric)
            return new FileReadResult(JsonMapper.FromJson<T>(JsonMapper.Parse(text.ReadToEnd())), null);
        var record = new T();
        // Only custom mode needs the interface; the check comes before any token is read.
        if (record is not IJsonSerialize)
            throw new InvalidOperationException($"タイプ {typeof(T).Name} はIJsonSerializeインターフェイスを実装していません");
        // Passing by ref keeps what was read even when T is a struct.
        if (!JsonDataReader.DeserializeObject(JsonTokens.Read(text), ref record))
            throw new InvalidDataException("Json読み込みエラー");
        return new FileReadResult(record, null);
    }
}
