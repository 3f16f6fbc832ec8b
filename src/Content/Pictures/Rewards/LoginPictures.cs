using Content.Building;
using Content.Pictures.Cards;
using Content.Pictures.Places;
using SkiaSharp;

namespace Content.Pictures.Rewards;

/// <summary>What the server shows of login bonuses and of the week's event.</summary>
internal static class LoginPictures
{
    private const int BonusWidth = 1280;
    private const int BonusHeight = 492;
    private const int BonusCorner = 28;

    private const int PosterWidth = 900;
    private const int PosterHeight = 1600;

    private static readonly (Element Element, string Figure, Phrase Word)[] weeks =
    [
        (Element.Light, "phoenix", new("光の週", "LIGHT")), (Element.Dark, "witch", new("闇の週", "DARK")), (Element.Fire, "dragon", new("炎の週", "FIRE")), (Element.Water, "kraken", new("水の週", "WATER")),
    ];

    public static void Write(Output output)
    {
        output.Write("pictures/login/daily.webp", PictureFile.Photo(BonusWidth, BonusHeight, canvas => DrawBonus(canvas, 81, Element.Water, "fox")));
        output.Write("pictures/login/welcome.webp", PictureFile.Photo(BonusWidth, BonusHeight, canvas => DrawBonus(canvas, 82, Element.Light, "hare")));
        output.Write("pictures/login/frame.webp", PictureFile.Exact(BonusWidth, BonusHeight, DrawFrame));
        foreach (var (element, figure, word) in weeks)
        {
            var name = $"week_{element}".ToLowerInvariant();
            Phrase.Write(output, $"pictures/login/{name}", PosterWidth, PosterHeight, (canvas, language) => DrawPoster(canvas, element, figure, word, language));
            HomePictures.WriteNews(output, name, 90 + (int)element, element, [figure], word with { English = word.English + " WEEK" }, new("イベントミッション", "EVENT MISSIONS"));
        }
    }

    private static void DrawBonus(SKCanvas canvas, int seed, Element element, string figure)
    {
        using var corners = new SKRoundRect(new SKRect(0, 0, BonusWidth, BonusHeight), BonusCorner);
        canvas.ClipRoundRect(corners, antialias: true);
        Banners.DrawWithWords(canvas, BonusWidth, BonusHeight, seed, element, [figure]);
    }

    /// <summary>A golden rim with a folded corner at each end.</summary>
    private static void DrawFrame(SKCanvas canvas)
    {
        using var rim = new SKPaint { IsStroke = true, StrokeWidth = 6, IsAntialias = true, Shader = Drawing.Downwards(0, BonusHeight, Palette.Gold.Lighter(0.3f), Palette.Bronze) };
        canvas.DrawRoundRect(new SKRect(3, 3, BonusWidth - 3, BonusHeight - 3), BonusCorner, BonusCorner, rim);
        using var fold = Drawing.Polygon(new(22, 22), new(72, 22), new(22, 72));
        canvas.Fill(fold, Palette.Gold);
        canvas.RotateDegrees(180, BonusWidth / 2f, BonusHeight / 2f);
        canvas.Fill(fold, Palette.Gold);
    }

    private static void DrawPoster(SKCanvas canvas, Element element, string figure, Phrase word, string language)
    {
        const float Middle = PosterWidth / 2f;
        canvas.Clear(Palette.Night);
        canvas.Save();
        canvas.Scale(PosterWidth / (float)CardArt.Width);
        canvas.ClipRect(new SKRect(0, 0, CardArt.Width, CardArt.Height));
        CardArt.Draw(canvas, new Subject(90 + (int)element, figure, element, Rarity.LR));
        canvas.Restore();
        using var dusk = new SKPaint { Shader = Drawing.Downwards(900, 1250, Palette.Night.WithAlpha(0), Palette.Night) };
        canvas.DrawRect(0, 0, PosterWidth, PosterHeight, dusk);
        Letters.Draw(canvas, new Phrase("今週は", "THE WEEK OF").In(language), Middle, 1130, 44, Palette.Snow, 7);
        Letters.Draw(canvas, word.In(language), Middle, 1260, 120, Palette.Of(element).Lighter(0.2f), 20);
        Letters.Draw(canvas, new Phrase("新しいイベントミッション", "NEW EVENT MISSIONS").In(language), Middle, 1390, 28, Palette.Gold, 5);
    }
}
