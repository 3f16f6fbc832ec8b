/*
 * Reads the text files next to the test program and offers them either as a language bundle or as
 * files in the game's shipped folder.
 */
using Engine;

namespace Client.Tests;

/// <summary>The texts that the game begins with.</summary>
internal static class GameTexts
{
    private static readonly string folder = Path.Combine(AppContext.BaseDirectory, "shipped", "texts");

    /// <summary>
    /// Each access builds a new bundle from the files; a text is called by its file name without
    /// the extension.
    /// </summary>
    public static MadeBundle Bundle => new("pref_languages", "")
    {
        File = GameTemplates.ToBundle(["LanguageSource"], bundle =>
        {
            foreach (var file in Directory.GetFiles(folder))
                bundle.AddText(Path.GetFileNameWithoutExtension(file), File.ReadAllText(file));
        }),
    };

    /// <summary>Puts them where they come with the program.</summary>
    public static void Ship()
    {
        foreach (var file in Directory.GetFiles(folder))
            Files.Write(Path.Combine(Files.Shipped, "texts", Path.GetFileName(file)), File.ReadAllText(file));
    }
}
