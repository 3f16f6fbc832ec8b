using Content.Pictures.Cards;
using Content.Pictures.Places;
using SkiaSharp;
using static Content.Pictures.NamedPicture;

namespace Content.Pictures.Shop;

/// <summary>The stage on which packs are opened.</summary>
internal static class OpeningPictures
{
    private static readonly Ramp stone = new(Palette.Night, Palette.Slate, Palette.Edge);

    /// <summary>The papers that tell a rarity, by their grades.</summary>
    private static readonly Dictionary<string, Ramp> metals = new()
    {
        ["D"] = new(SKColor.Parse("#0b3038"), Palette.Jade.Darker(0.15f), SKColor.Parse("#c6fff0")),
        ["C"] = new(SKColor.Parse("#3d1a12"), SKColor.Parse("#b8683c"), SKColor.Parse("#ffd9b8")),
        ["B"] = new(SKColor.Parse("#27324a"), SKColor.Parse("#9db0d0"), SKColors.White),
        ["A"] = new(SKColor.Parse("#6b3a0c"), SKColor.Parse("#f0b232"), SKColor.Parse("#fffbd8")),
    };

    public static IEnumerable<NamedPicture> All =>
    [
        .. metals.Select(metal => Folded("gacha/crystal_" + metal.Key, "crystal", new SKRect(0, 0, 500, 700), metal.Value)),
        .. metals.Select(metal => Folded("gacha/spire_" + metal.Key, "spire", new SKRect(0, 100, 500, 600), metal.Value)),
        Folded("gacha/leaf", "leaf", new SKRect(139, 100, 361, 600), new Ramp(Palette.Haze.Darker(0.4f), SKColors.LightGray, SKColors.White)),
        Photo("gacha/hall", Backgrounds.Width, Backgrounds.Height, canvas => Backgrounds.DrawFolds(canvas, 31, Palette.Night, Tint.Mix(Palette.Slate, Palette.Of(Element.Dark), 0.16f))),
        Photo("gacha/table", Backgrounds.Width, Backgrounds.Height, canvas => Backgrounds.DrawFolds(canvas, 32, Palette.Ink, Tint.Mix(Palette.Steel, Palette.Jade, 0.14f))),
        new("gacha/back", () => CardPictures.OnCard(PictureFile.Exact, GoodsPictures.DrawBack)),
    ];

    private static NamedPicture Folded(string name, string figure, SKRect field, Ramp paper) => Exact(name, (int)field.Width, (int)field.Height, canvas =>
    {
        canvas.Translate(-field.Left, -field.Top);
        Figure.Read("shop/" + figure).Draw(canvas, new Dictionary<char, Ramp> { ['b'] = paper, ['k'] = stone });
    });
}
