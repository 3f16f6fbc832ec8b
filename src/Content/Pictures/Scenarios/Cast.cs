using Content.Pictures.Cards;
using SkiaSharp;

namespace Content.Pictures.Scenarios;

/// <summary>The figures of the scenarios' roles.</summary>
internal static class Cast
{
    /// <summary>The number settles a figure's colours.</summary>
    private static readonly Dictionary<string, Subject> roles = new()
    {
        ["tuck"] = new(3, "fox", Element.Fire, Rarity.R),
        ["quire"] = new(1, "owl", Element.Light, Rarity.R),
        ["pleat"] = new(2, "knight", Element.Water, Rarity.R),
        ["deckle"] = new(4, "raven", Element.Dark, Rarity.SR),
        ["gusset"] = new(5, "witch", Element.Light, Rarity.SR),
        ["ember"] = new(81, "phoenix", Element.Fire, Rarity.LR),
        ["vellum"] = new(128, "dragon", Element.Water, Rarity.R),
    };

    public static IEnumerable<NamedPicture> Pictures =>
        roles.Select(role => NamedPicture.Exact($"Texture/Character/{role.Key}", CardArt.Width, CardArt.Height, canvas => Draw(canvas, role.Key)));

    /// <summary>Draws a role on the area of a card. It fades out at the foot, where the figure is cut.</summary>
    public static void Draw(SKCanvas canvas, string role)
    {
        canvas.SaveLayer();
        canvas.Scale(0.94f, 0.94f, CardArt.Width / 2f, CardArt.Height);
        CardArt.DrawFigure(canvas, roles[role]);
        using var foot = new SKPaint { BlendMode = SKBlendMode.DstOut, Shader = Drawing.Downwards(620, CardArt.Height, SKColors.Transparent, SKColors.White) };
        canvas.DrawRect(-50, 620, CardArt.Width + 100, 200, foot);
        canvas.Restore();
    }
}
