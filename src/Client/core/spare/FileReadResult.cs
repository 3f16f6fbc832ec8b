namespace Brannock.Utility;

/// <summary>What came of reading a file in the background.</summary>
public sealed class FileReadResult(object? result, Exception? exception)
{
    public bool IsError => exception is not null;

    public Exception? Ex => exception;

    public T? GetResult<T>() => (T?)result;
}
