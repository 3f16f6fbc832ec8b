using Content.Pictures.Cards;
using SkiaSharp;

namespace Content.Pictures.Places;

/// <summary>What the home screen shows besides signs: the guardian of the land, the ways into battle, and the news as banners.</summary>
internal static class HomePictures
{
    public const int GuardianWidth = 600;
    public const int GuardianHeight = 840;

    public const int WayWidth = 656;
    public const int WayHeight = 296;

    public const int NewsWidth = 1344;
    public const int NewsHeight = 416;

    /// <summary>The banners on the server, by their names.</summary>
    public static IReadOnlyDictionary<string, Action<SKCanvas>> News { get; } = new Dictionary<string, Action<SKCanvas>>
    {
        ["steps"] = canvas => DrawNews(canvas, 31, Element.Light, ["hare", "stag"], "FIRST STEPS", "A GUIDE FOR YOU"),
        ["season"] = canvas => DrawNews(canvas, 32, Element.Fire, ["ronin", "dragon"], "NEW SEASON", "RISE TO DIAMOND"),
        ["packs"] = canvas => DrawNews(canvas, 34, Element.Water, ["captain", "kraken"], "NEW PACKS", "OUT OF THE DEEP"),
        ["world"] = canvas => DrawNews(canvas, 37, Element.Dark, ["raven", "queen"], "NINE FIELDS", "HOW IT ALL BEGAN"),
    };

    /// <summary>A stag with the moon in its antlers, whose feet are lost in the mist.</summary>
    public static void DrawGuardian(SKCanvas canvas)
    {
        canvas.Scale(GuardianWidth / (float)CardArt.Width);
        canvas.SaveLayer();
        CardArt.DrawFigure(canvas, new Subject(6, "stag", Element.Water, Rarity.LR));
        using var mist = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = Drawing.Downwards(430, 690, SKColors.White, SKColors.White.WithAlpha(0)) };
        canvas.DrawRect(0, 0, CardArt.Width, CardArt.Height, mist);
        canvas.Restore();
    }

    /// <summary>The ground of a large button.</summary>
    public static void DrawWay(SKCanvas canvas, int width, int height, int seed, Element element, params string[] figures)
    {
        using var corners = new SKRoundRect(new SKRect(2, 2, width - 2, height - 2), 32);
        canvas.Save();
        canvas.ClipRoundRect(corners, antialias: true);
        Banners.DrawWithWords(canvas, width, height, seed, element, figures);
        canvas.Restore();
        using var rim = new SKPaint { IsStroke = true, StrokeWidth = 4, IsAntialias = true, Shader = Drawing.Downwards(0, height, Palette.Of(element).Lighter(0.4f), Palette.Of(element).Darker(0.4f)) };
        canvas.DrawRoundRect(corners, rim);
    }

    public static void DrawNews(SKCanvas canvas, int seed, Element element, string[] figures, params string[] words)
    {
        using var corners = new SKRoundRect(new SKRect(0, 0, NewsWidth, NewsHeight), 28);
        canvas.ClipRoundRect(corners, antialias: true);
        Banners.DrawWithWords(canvas, NewsWidth, NewsHeight, seed, element, figures, words);
    }
}
