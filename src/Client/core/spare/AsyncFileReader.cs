namespace Brannock.Utility;

/// <summary>Reads a file on a pool thread and calls back there, or on the main thread when asked to. Errors come with the result.</summary>
public class AsyncFileReader(string filePath, Action<FileReadResult>? onCompleteCallback, bool runCallbackOnMainThread) : IAsyncFileReader
{
    public string FilePath => filePath;

    public Action<FileReadResult>? OnCompleteCallback => onCompleteCallback;

    public bool RunCallbackOnMainThread => runCallbackOnMainThread;

    public void ReadFile(object? args)
    {
        var result = Read();
        if (RunCallbackOnMainThread)
            ThreadCallbackDispatcher.Add(OnCompleteCallback, result);
        else
            OnCompleteCallback?.Invoke(result);
    }

    protected virtual FileReadResult OnReadingFile(TextReader text) => new(text.ReadToEnd(), null);

    private FileReadResult Read()
    {
        try
        {
            using var text = File.OpenText(FilePath);
            return OnReadingFile(text);
        }
        catch (Exception error)
        {
            return new FileReadResult(null, error);
        }
    }
}
