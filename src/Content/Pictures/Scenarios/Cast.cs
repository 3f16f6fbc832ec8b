using Content.Pictures.Cards;
using SkiaSharp;

namespace Content.Pictures.Scenarios;

/// <summary>The scenarios' roles, and their figures.</summary>
internal static class Cast
{
    /// <summary>Each has the number of the card as which they fight, and with it that card's colours and voice.</summary>
    public static IReadOnlyDictionary<string, Subject> Roles { get; } = new Dictionary<string, Subject>
    {
        ["tuck"] = new(86, "fox", Element.Fire, Rarity.HN),
        ["quire"] = new(4, "owl", Element.Light, Rarity.R),
        ["pleat"] = new(146, "knight", Element.Water, Rarity.R),
        ["deckle"] = new(41, "raven", Element.Dark, Rarity.HN),
        ["gusset"] = new(102, "witch", Element.Fire, Rarity.HN),
        ["ember"] = new(81, "phoenix", Element.Fire, Rarity.LR),
        ["vellum"] = new(128, "dragon", Element.Water, Rarity.LR),
        ["blank"] = new(140, "ghost", Element.Water, Rarity.N),
        ["east"] = new(16, "dragon", Element.Light, Rarity.LR),
        ["south"] = new(82, "dragon", Element.Fire, Rarity.LR),
        ["west"] = new(55, "dragon", Element.Dark, Rarity.LR),
        ["wolf"] = new(130, "wolf", Element.Water, Rarity.SR),
        ["sergeant"] = new(65, "knight", Element.Dark, Rarity.R),
        ["clerk"] = new(61, "demon", Element.Dark, Rarity.LR),
    };

    public static IEnumerable<NamedPicture> Pictures =>
        Roles.Select(role => NamedPicture.Exact($"Texture/Character/{role.Key}", CardArt.Width, CardArt.Height, canvas => Draw(canvas, role.Key)));

    /// <summary>Draws a role on the area of a card. It fades out at the foot, where the figure is cut.</summary>
    private static void Draw(SKCanvas canvas, string role)
    {
        canvas.SaveLayer();
        canvas.Scale(0.94f, 0.94f, CardArt.Width / 2f, CardArt.Height);
        CardArt.DrawFigure(canvas, Roles[role]);
        using var foot = new SKPaint { BlendMode = SKBlendMode.DstOut, Shader = Drawing.Downwards(620, CardArt.Height, SKColors.Transparent, SKColors.White) };
        canvas.DrawRect(-50, 620, CardArt.Width + 100, 200, foot);
        canvas.Restore();
    }
}
