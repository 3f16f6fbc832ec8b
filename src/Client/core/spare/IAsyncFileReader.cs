namespace Brannock.Utility;

public interface IAsyncFileReader
{
    /// <summary>Runs on a pool thread.</summary>
    void ReadFile(object? args);
}
