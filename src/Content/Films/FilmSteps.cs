using Content.Building;
using Content.Sounds;
using Engine;

namespace Content.Films;

/// <summary>The films that the game plays: a moving picture, and its sound behind it in the same file.</summary>
internal static class FilmSteps
{
    private const int Rate = 20;

    private static readonly string[] sources = ["Films", "Pictures", "Sounds", "templates/colors.xml", "figures"];

    public static IEnumerable<Step> All =>
    [
        new("opening", sources, output => output.Write("shipped/video/opening.webp", Make(PaperFilm.Opening()))),
        new("vid_season1", sources, output =>
        {
            var bundle = new BundleWriter();
            bundle.AddBytes("season1", Make(PaperFilm.Season()));
            output.WriteBundle("vid_season1", bundle);
        }),
    ];

    private static byte[] Make(PaperFilm film) =>
        [.. MovingPicture.Encode(PaperFilm.Width, PaperFilm.Height, Rate, film.Length, film.Draw), .. OggFile.Encode(film.Play())];
}
