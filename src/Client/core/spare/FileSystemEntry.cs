namespace Brannock.FileSystem;

/// <summary>A file or folder of the player's data, for code that browses it.</summary>
public abstract class FileSystemEntry
{
    public abstract bool IsDirectory { get; }

    public string Path => Info.FullName;

    public virtual string Extension => Info.Extension;

    public string Name => Info.Name;

    public DateTime CreationDate => Info.CreationTime;

    public DateTime LastAccessDate => Info.LastAccessTime;

    protected abstract FileSystemInfo Info { get; }

    /// <summary>Turns to another place of the file system.</summary>
    public abstract void Load(string path);
}
