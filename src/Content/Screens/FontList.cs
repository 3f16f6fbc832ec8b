namespace Content.Screens;

/// <summary>The fonts that the game can name. They themselves are the machine's.</summary>
internal static class FontList
{
    public const string File = "fonts.txt";

    public static IEnumerable<(string Name, string[] Families)> Read() =>
        from line in System.IO.File.ReadLines(Path.Combine(Sources.Folder, File))
        where line.Length > 0 && line[0] != '#'
        let parts = line.Split(':', 2, StringSplitOptions.TrimEntries)
        select (parts[0], parts[1].Split(',', StringSplitOptions.TrimEntries));
}
