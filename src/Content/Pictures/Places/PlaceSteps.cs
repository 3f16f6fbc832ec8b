using Content.Building;
using static Content.Pictures.NamedPicture;
using static Content.Pictures.PictureSteps;

namespace Content.Pictures.Places;

/// <summary>The backgrounds, the logo and the pictures of the home screen.</summary>
internal sealed class PlaceSteps : IStepSet
{
    private static readonly string[] sources = ["Pictures/Places"];

    public IEnumerable<Step> Steps =>
    [
        Bundle("tex_places", sources, () =>
        [
            .. Backgrounds.All.Select(place => Photo(place.Key, Backgrounds.Width, Backgrounds.Height, place.Value)),
            Exact("logo", Logo.Width, Logo.Height, Logo.Draw),
            Exact("logo/star", 320, 320, canvas => Logo.DrawLeaves(canvas, 160, 160, 156)),
            Exact("logo/rays", 700, 700, canvas => Logo.DrawRays(canvas, 350, 350, 350, 0, 0.5f)),
        ]),
        Bundle("tex_menu", sources, () =>
        [
            Photo("menu/sky", Backgrounds.Width, Backgrounds.Height, Backgrounds.DrawMenuSky),
            .. Enumerable.Range(0, 5).Select(layer => Exact($"menu/range_{layer}", Backgrounds.Width, Backgrounds.RangeHeight, canvas => Backgrounds.DrawMenuRange(canvas, layer))),
            Exact("menu/moon", Backgrounds.MoonSize, Backgrounds.MoonSize, Backgrounds.DrawMoon),
            Exact("menu/crane", Crane.Width, Crane.Height, Crane.DrawBody),
            Exact("menu/wing", Crane.Width, Crane.Height, Crane.DrawWing),
        ]),
        Bundle("tex_home", sources, () =>
        [
            Exact("home/guardian", HomePictures.GuardianWidth, HomePictures.GuardianHeight, HomePictures.DrawGuardian),
            Way("home/versus", 51, Element.Fire, "dragon"),
            Way("home/solo", 52, Element.Water, "tome"),
        ]),
        Step("icon", sources, output => output.Write("icon.png", PictureFile.Png(128, 128, canvas => Logo.DrawLeaves(canvas, 64, 64, 62)))),
        Step("sides", sources, output => output.Write("sides.webp", PictureFile.Exact(Backgrounds.SidesWidth, Backgrounds.SidesHeight, Backgrounds.DrawSides))),
        Step("news", sources, HomePictures.WriteNews),
    ];

    /// <summary>The ground of a large button, half as wide as the screen.</summary>
    public static NamedPicture Way(string name, int seed, Element element, params string[] figures) => Way(name, HomePictures.WayWidth, HomePictures.WayHeight, seed, element, figures);

    public static NamedPicture Way(string name, int width, int height, int seed, Element element, params string[] figures) =>
        Exact(name, width, height, canvas => HomePictures.DrawWay(canvas, width, height, seed, element, figures));
}
