/*
 * Reads line drawings from text files once, when the class is first used, and paints them at any
 * place, size and colour. All turns each drawing into a white recipe for the atlas, and the other
 * picture classes call Draw to set an icon into their own.
 */
using SkiaSharp;

namespace Content.Pictures.Interface;

/// <summary>Signs in one line weight, white, so that screens can colour them.</summary>
internal static class Icons
{
    public const string Folder = "icons";
    public const string CommonFile = "icons/common.txt";

    private const int Size = 48;
    private const float Field = 24;
    private const float LineWidth = 1.9f;

    private static readonly Dictionary<string, string[]> drawings = Read();

    public static IEnumerable<SpriteRecipe> All => drawings.Keys.Select(name => new SpriteRecipe("icon/" + name, Size, canvas => Draw(canvas, name, 0, 0, Size, SKColors.White)));

    /// <exception cref="FormatException">No file has such an icon.</exception>
    public static void Draw(SKCanvas canvas, string name, float x, float y, float size, SKColor color)
    {
        if (!drawings.TryGetValue(name, out var strokes))
            throw new FormatException($"There is no icon {name} in {Folder}.");
        canvas.Save();
        canvas.Translate(x, y);
        // Strokes are written on a field of 24, and the scale widens lines too: at size 48 a line
        // of 1.9 becomes 3.8.
        canvas.Scale(size / Field);
        foreach (var stroke in strokes)
        {
            // A leading star means a solid shape without an outline. Of the others, a stroke that
            // ends in a capital Z gets a faint fill under its line, and an open one the line
            // alone.
            var isSolid = stroke[0] == '*';
            using var path = Drawing.Path(isSolid ? stroke[1..] : stroke);
            if (isSolid)
                canvas.Fill(path, color);
            else if (stroke[^1] == 'Z')
                canvas.Fill(path, color.Fade(0.24f));
            if (!isSolid)
                canvas.Line(path, color, LineWidth);
        }

        canvas.Restore();
    }

    /// <summary>The common file comes first, so that no feature changes a sign on the cards.</summary>
    private static Dictionary<string, string[]> Read()
    {
        var strokes = new Dictionary<string, string[]>();
        // Union keeps the first order and drops repeated paths, so a common file that the folder
        // lists again is read once.
        foreach (var file in Sources.FilesOf(CommonFile).Union(Sources.FilesOf(Folder)))
        {
            // A line is a name, a colon with a space, then strokes parted by bars: "dot: *M1 1 H3
            // Z | M5 5 H9" gives the icon dot one solid shape and one open line.
            foreach (var line in File.ReadLines(file).Where(line => line.Length > 0 && line[0] != '#').Select(line => line.Split(": ", 2)))
            {
                // The first drawing of a name wins; a later one only prints a warning.
                if (!strokes.TryAdd(line[0], line[1].Split(" | ")))
                    Console.WriteLine($"{Folder}/{Path.GetFileName(file)}: warning: There is an icon {line[0]} already.");
            }
        }

        return strokes;
    }
}
