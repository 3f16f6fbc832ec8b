using System.Globalization;
using System.Text.Json;
using Engine;

namespace Content.Building;

/// <summary>
/// The folder with everything that was made. Games compare the number of the bundles' folder: it grows with every change,
/// and while something changes the folder has no number.
/// </summary>
internal sealed class ContentFolder
{
    public const string Bundles = "bundles/";

    private readonly string root;
    private readonly Record record;

    public ContentFolder(string root)
    {
        this.root = Path.GetFullPath(root);
        record = File.Exists(RecordFile) ? JsonSerializer.Deserialize<Record>(File.ReadAllBytes(RecordFile))! : new Record();
    }

    /// <summary>What each step has made, by its name.</summary>
    public Dictionary<string, Made> Made => record.Steps;

    /// <summary>Whether something is changing, or was when a build broke off.</summary>
    public bool IsOpen => Directory.Exists(OpenFolder);

    private string RecordFile => Path.Combine(root, "made.json");

    private string OpenFolder => Path.Combine(root, Bundles, "next");

    private string ClosedFolder => Path.Combine(root, Bundles, record.Version.ToString(CultureInfo.InvariantCulture));

    public string PathOf(string file)
    {
        var bundles = IsOpen ? OpenFolder : ClosedFolder;
        return file.StartsWith(Bundles, StringComparison.Ordinal) ? Path.Combine(bundles, file[Bundles.Length..]) : Path.Combine(root, file);
    }

    public void Open()
    {
        if (IsOpen)
            return;
        Directory.CreateDirectory(Path.Combine(root, Bundles));
        if (Directory.Exists(ClosedFolder))
            Files.Move(ClosedFolder, OpenFolder);
        else
            Directory.CreateDirectory(OpenFolder);
    }

    /// <summary>Notes that these steps are about to replace their files: should the build break off, what it leaves does not pass for the old ones.</summary>
    public void Invalidate(IEnumerable<string> steps)
    {
        foreach (var step in steps.Where(Made.ContainsKey))
            Made[step] = Made[step] with { Key = "" };
        Save();
    }

    /// <summary>Lists the bundles anew and gives them their next number.</summary>
    public void Close()
    {
        Manifests.Write(this);
        ShippedCopy.Write(this);
        record.Version++;
        Save();
        Files.Move(OpenFolder, ClosedFolder);
    }

    private void Save() => Files.Write(RecordFile, JsonSerializer.SerializeToUtf8Bytes(record));

    private sealed class Record
    {
        public int Version { get; set; }

        public Dictionary<string, Made> Steps { get; set; } = [];
    }
}
