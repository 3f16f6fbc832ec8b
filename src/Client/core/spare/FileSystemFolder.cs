using Engine;

namespace Brannock.FileSystem;

/// <summary>A folder with all that was in it when it was loaded; it is made when missing. Names are exact.</summary>
public sealed class FileSystemFolder : FileSystemEntry
{
    private readonly List<FileSystemEntry> entries = [];
    private DirectoryInfo info = null!;

    public FileSystemFolder(string path) => Load(path);

    public override bool IsDirectory => true;

    public override string Extension => "";

    protected override FileSystemInfo Info => info;

    public override void Load(string path)
    {
        info = Directory.CreateDirectory(path);
        entries.Clear();
        entries.AddRange(info.GetDirectories().Select(folder => new FileSystemFolder(folder.FullName)));
        entries.AddRange(info.GetFiles().Select(file => new FileSystemFile(file.FullName)));
    }

    /// <summary>The full paths of the files that are in the folder now.</summary>
    public string[] GetFileNames() => Directory.GetFiles(Path);

    public IEnumerable<FileSystemFile> GetAllFiles() => entries.OfType<FileSystemFile>();

    public IEnumerable<FileSystemFolder> GetAlllFolders() => entries.OfType<FileSystemFolder>();

    public bool Exists(string name) => Find(name) is not null;

    public FileSystemFile? GetFile(string name)
    {
        var entry = Find(name);
        if (entry is FileSystemFolder)
            Log.Error($"[GameDataFolder]: {name} はファイルではなくて、フォルダーです");
        return entry as FileSystemFile;
    }

    public FileSystemFolder? GetFolder(string name)
    {
        var entry = Find(name);
        if (entry is FileSystemFile)
            Log.Error($"[GameDataFolder]: {name} はフォルダーではなくて、ファイルです");
        return entry as FileSystemFolder;
    }

    /// <summary>The file of a name, or a new one, which is on the disk only once it is saved.</summary>
    public FileSystemFile CreateOrGetFile(string name)
    {
        var entry = Find(name);
        if (entry is FileSystemFolder)
            throw new IOException($"{entry.Path} is a folder.");
        return entry as FileSystemFile ?? Add(new FileSystemFile(System.IO.Path.Combine(Path, name)));
    }

    public FileSystemFolder GetOrCreateFolder(string name) => GetFolder(name) ?? Add(new FileSystemFolder(System.IO.Path.Combine(Path, name)));

    private FileSystemEntry? Find(string name) => entries.Find(entry => entry.Name == name);

    private T Add<T>(T entry)
        where T : FileSystemEntry
    {
        entries.Add(entry);
        return entry;
    }
}
