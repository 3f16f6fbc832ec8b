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

    private string RecordFile => Path.Combine(root, "made.json");

    private string OpenFolder => Path.Combine(root, Bundles, "next");

    private string ClosedFolder => Path.Combine(root, Bundles, record.Version.ToString(CultureInfo.InvariantCulture));

    public string PathOf(string file)
    {
        var bundles = Directory.Exists(OpenFolder) ? OpenFolder : ClosedFolder;
        return file.StartsWith(Bundles, StringComparison.Ordinal) ? Path.Combine(bundles, file[Bundles.Length..]) : Path.Combine(root, file);
    }

    public void Open()
    {
        if (Directory.Exists(OpenFolder))
            return;
        Directory.CreateDirectory(Path.Combine(root, Bundles));
        if (Directory.Exists(ClosedFolder))
            Directory.Move(ClosedFolder, OpenFolder);
        else
            Directory.CreateDirectory(OpenFolder);
    }

    /// <summary>Lists the bundles anew and gives them their next number.</summary>
    public void Close()
    {
        Manifests.Write(this);
        ShippedCopy.Write(this);
        record.Version++;
        Files.Write(RecordFile, JsonSerializer.SerializeToUtf8Bytes(record));
        Directory.Move(OpenFolder, ClosedFolder);
    }

    private sealed class Record
    {
        public int Version { get; set; }

        public Dictionary<string, Made> Steps { get; set; } = [];
    }
}
