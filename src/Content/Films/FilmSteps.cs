using Content.Building;
using Content.Pictures;
using Content.Sounds;
using Engine;

namespace Content.Films;

/// <summary>The films that the game plays: a moving picture, and its sound behind it in the same file.</summary>
internal sealed class FilmSteps : IStepSet
{
    private const int Rate = 20;

    private static readonly string[] sources = ["Films", "Pictures/Places", .. PictureSteps.Tools, SoundSteps.Tools];

    public IEnumerable<Step> Steps =>
    [
        new("opening", sources, output => output.Write("shipped/video/opening.webp", Make(PaperFilm.Opening()))) { IsSlow = true },
        Bundle("season", () => PaperFilm.Season("NEW SEASON")),
        Bundle("season_ja", () => PaperFilm.Season("新シーズン開幕")),
        Bundle("MorvekStoryEpisode1101", () => PaperFilm.Story("THE LATE LETTER")),
        Bundle("MorvekStoryEpisode1101_ja", () => PaperFilm.Story("遅れた手紙")),
    ];

    /// <param name="video">The film's name. One that ends in a language is shown to its players in place of the common one.</param>
    /// <param name="film">Makes it.</param>
    private static Step Bundle(string video, Func<PaperFilm> film)
    {
        var name = $"vid_{video.ToLowerInvariant()}";
        return new(name, sources, output =>
        {
            var bundle = new BundleWriter();
            bundle.AddBytes(video, Make(film()));
            output.WriteBundle(name, bundle);
        })
        { IsSlow = true };
    }

    private static byte[] Make(PaperFilm film) =>
        [.. MovingPicture.Encode(PaperFilm.Width, PaperFilm.Height, Rate, film.Length, film.Draw), .. OggFile.Encode(film.Play())];
}
