using Content.Building;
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

    /// <summary>A stag with the moon in its antlers, whose feet are lost in the mist.</summary>
    public static void DrawGuardian(SKCanvas canvas)
    {
        canvas.Scale(GuardianWidth / (float)CardArt.Width);
        CardArt.DrawBust(canvas, new Subject(6, "stag", Element.Water, Rarity.LR), 430);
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

    /// <summary>The banners on the server.</summary>
    public static void WriteNews(Output output)
    {
        (string Name, int Seed, Element Element, string[] Figures, Phrase Title, Phrase Note)[] news =
        [
            ("steps", 31, Element.Light, ["hare", "stag"], new("はじめの一歩", "FIRST STEPS"), new("あそびかたガイド", "A GUIDE FOR YOU")),
            ("season", 32, Element.Fire, ["ronin", "dragon"], new("シーズン開催中", "THE SEASON"), new("めざせダイヤモンド", "RISE TO DIAMOND")),
            ("packs", 34, Element.Water, ["captain", "kraken"], new("カードパック", "CARD PACKS"), new("ショップで開けよう", "OPEN THEM IN THE SHOP")),
            ("world", 37, Element.Dark, ["raven", "queen"], new("九つの野", "NINE FIELDS"), new("世界のはじまり", "HOW IT ALL BEGAN")),
        ];
        news.AsParallel().ForAll(item => WriteNews(output, item.Name, item.Seed, item.Element, item.Figures, item.Title, item.Note));
    }

    public static void WriteNews(Output output, string name, int seed, Element element, string[] figures, Phrase title, Phrase note) =>
        Phrase.Write(output, $"pictures/banner/home/{name}", NewsWidth, NewsHeight, (canvas, language) =>
        {
            using var corners = new SKRoundRect(new SKRect(0, 0, NewsWidth, NewsHeight), 28);
            canvas.ClipRoundRect(corners, antialias: true);
            Banners.DrawWithWords(canvas, NewsWidth, NewsHeight, seed, element, figures, title.In(language), note.In(language));
        });
}
