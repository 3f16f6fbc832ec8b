using Content.Building;
using Content.Sounds;

namespace Content.Films;

/// <summary>The films that the game plays: a moving picture, and its sound behind it in the same file.</summary>
internal static class FilmSteps
{
    private const int Rate = 20;

    public static IEnumerable<Step> All =>
    [
        new("opening", ["Films", "Pictures", "Sounds", "templates/colors.xml", "figures"], output =>
        {
            var film = new Opening();
            output.Write("shipped/video/opening.webp",
            [
                .. MovingPicture.Encode(Opening.Width, Opening.Height, Rate, Opening.Length, film.Draw),
                .. OggFile.Encode(Opening.Sound()),
            ]);
        }),
    ];
}
