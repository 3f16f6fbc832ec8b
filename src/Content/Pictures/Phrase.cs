using Content.Building;
using SkiaSharp;

namespace Content.Pictures;

/// <summary>Words that are written on a picture, in the game's languages.</summary>
internal sealed record Phrase(string Japanese, string English)
{
    private static readonly string[] languages = ["ja", "en"];

    /// <summary>Writes a picture once in each language: "banner" becomes "banner_ja.webp" and "banner_en.webp".</summary>
    public static void Write(Output output, string path, int width, int height, Action<SKCanvas, string> draw)
    {
        foreach (var language in languages)
            output.Write($"{path}_{language}.webp", PictureFile.Photo(width, height, canvas => draw(canvas, language)));
    }

    public string In(string language) => language == "ja" ? Japanese : English;
}
