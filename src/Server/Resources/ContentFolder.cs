using System.Globalization;

namespace Server.Resources;

/// <summary>
/// What the content builder has made, in this order:
/// <code>
/// bundles/{data version}/Android/…     the manifests and bundles as games fetch them
/// tables/{table}.json                  the master tables, {"data": [rows]}
/// pictures/card/{id}.png, pictures/shield/{id}.png and others by address
/// </code>
/// </summary>
internal sealed class ContentFolder(string root)
{
    public string Root { get; } = Path.GetFullPath(root);

    /// <summary>The data version that games are told to use: the newest that there is.</summary>
    public int Version
    {
        get
        {
            var bundles = new DirectoryInfo(Path.Combine(Root, "bundles"));
            if (!bundles.Exists)
                return 0;
            return bundles.EnumerateDirectories()
                .Select(folder => int.TryParse(folder.Name, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0)
                .DefaultIfEmpty()
                .Max();
        }
    }

    public string TableFile(string table) => Path.Combine(Root, "tables", table + ".json");
}
