/*
 * Declares one bundle of three pictures: two profile backgrounds and a ranking banner. Ground
 * reuses the card scenery, enlarged to the picture's width inside rounded corners, then lays a
 * shade and a coloured rim over it. The fixed seed feeds both the look and the scenery through one
 * Random, so Look.Choose must run before the scenery draws.
 */
using Content.Building;
using Content.Pictures.Cards;
using SkiaSharp;
using static Content.Pictures.PictureSteps;
using static Content.Pictures.Places.PlaceSteps;

namespace Content.Pictures.Community;

/// <summary>The lands behind a profile's portrait, and the banner above the rankings.</summary>
internal sealed class CommunitySteps : IStepSet
{
    private const int Wide = 1248;
    private const int GroundHeight = 816;
    private const int BannerHeight = 386;
    private const int Corner = 32;

    public IEnumerable<Step> Steps =>
    [
        Bundle("tex_community", ["Pictures/Community/CommunitySteps.cs", "Pictures/Places"], () =>
        [
            Ground("profile/ground", 81, Element.Water, Palette.Edge),
            Ground("profile/ground_diamond", 82, Element.Dark, Palette.Gold),
            Way("ranking/banner", Wide, BannerHeight, 83, Element.Light, "lion"),
        ]),
    ];

    /// <summary>An empty land whose right side lies in shade, where the player's name stands.</summary>
    private static NamedPicture Ground(string name, int seed, Element element, SKColor rim) => NamedPicture.Exact(name, Wide, GroundHeight, canvas =>
    {
        using var corners = new SKRoundRect(new SKRect(2, 2, Wide - 2, GroundHeight - 2), Corner);
        var dice = new Random(seed);
        canvas.Save();
        canvas.ClipRoundRect(corners, antialias: true);
        canvas.Scale(Wide / (float)CardArt.Width);
        // Applied after the scale, so the shift is 160 card units, not pixels; it moves the top of
        // the sky out of view.
        canvas.Translate(0, -160);
        Scenery.Draw(canvas, element, Look.Choose(new Subject(seed, "", element, Rarity.R), dice), dice);
        // Ends the scale and the clip, because the shade and rim are measured in picture pixels
        // and the clip would cut off the rim's outer half.
        canvas.Restore();
        using var shade = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(0, 0), new(Wide * 0.6f, 0), [Palette.Night.Fade(0.1f), Palette.Night.Fade(0.7f)], SKShaderTileMode.Clamp),
        };
        canvas.DrawRoundRect(corners, shade);
        using var line = new SKPaint { IsStroke = true, StrokeWidth = 4, IsAntialias = true, Color = rim };
        canvas.DrawRoundRect(corners, line);
    });
}
