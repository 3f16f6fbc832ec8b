namespace Engine;

/// <summary>A file that is written aside and takes its place only when it is whole. Disposed before that, it leaves no trace.</summary>
public sealed class PendingFile : IDisposable
{
    /// <summary>The ending of files that are being written; those that a crash has left behind can go.</summary>
    public const string Ending = ".part";

    private readonly string path;
    private readonly string aside;
    private bool isKept;

    public PendingFile(string path, bool isPrivate = false)
    {
        this.path = path;
        aside = $"{path}.{Guid.NewGuid():N}{Ending}";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        Stream = new FileStream(aside, Files.NewFile(isPrivate));
    }

    public FileStream Stream { get; }

    /// <summary>Puts the file in its place, over an old one.</summary>
    public void Keep()
    {
        Stream.Flush(true);
        Stream.Dispose();
        Files.Move(aside, path);
        isKept = true;
    }

    public void Dispose()
    {
        try
        {
            // On a full disk this fails again.
            Stream.Dispose();
        }
        finally
        {
            if (!isKept)
                File.Delete(aside);
        }
    }
}
