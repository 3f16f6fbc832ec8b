/*
 * Lists the pieces of sliders, switches, boxes, gauges, badges and page dots for InterfaceAtlas,
 * which runs their delegates after packing. Pill, Knob and Notice hold the shapes that several
 * pieces share, and short drawings stand in the list itself. Pieces that belong together, such as
 * a box and its mark, have the same size, so one can be laid over the other without an offset.
 */
using System.Numerics;
using SkiaSharp;

namespace Content.Pictures.Interface;

/// <summary>The small parts of controls, gauges and marks.</summary>
internal static class Parts
{
    /// <summary>
    /// Pills have borders as deep as their round ends or deeper, so stretching leaves the ends
    /// alone. The shade is solid down to 0.08 * 128, about 10 units, thins to 0.75 between 19 and
    /// 109, and is solid again from 115.
    /// </summary>
    public static IEnumerable<SpriteRecipe> All =>
    [
        new("slider/track", 32, 16, new Vector4(8, 0, 8, 0), canvas => Pill(canvas, 32, 16, Palette.Night.Darker(0.3f), Palette.Night.Lighter(0.05f), Palette.Edge.Fade(0.6f))),
        new("slider/fill", 32, 16, new Vector4(8, 0, 8, 0), canvas => Pill(canvas, 32, 16, Palette.Jade.Lighter(0.25f), Palette.Jade, SKColors.White.Fade(0.35f))),
        new("slider/handle", 44, DrawHandle),
        new("toggle/off", 84, 44, Vector4.Zero, canvas => DrawSwitch(canvas, false)),
        new("toggle/on", 84, 44, Vector4.Zero, canvas => DrawSwitch(canvas, true)),
        new("check/box", 44, DrawBox),
        new("check/mark", 44, canvas => Icons.Draw(canvas, "check", 6, 6, 32, Palette.Jade.Lighter(0.3f))),
        new("radio/box", 44, canvas =>
        {
            canvas.Circle(22, 22, 19, Palette.Night);
            // The ring covers 16.75 to 19.25 from the middle and so hides the rim of the dark disc
            // of 19. The mark, with 9.5, leaves a gap inside it.
            canvas.Circle(22, 22, 18, Palette.Edge.Lighter(0.2f), 2.5f);
        }),
        new("radio/mark", 44, canvas => canvas.Circle(22, 22, 9.5f, Palette.Jade.Lighter(0.2f))),
        new("scroll/handle", 12, 24, new Vector4(0, 8, 0, 8), canvas => Pill(canvas, 12, 24, Palette.Mist.Fade(0.55f), Palette.Mist.Fade(0.55f), SKColors.Transparent)),

        // White, for any colour.
        new("gauge/track", 32, 16, new Vector4(8, 0, 8, 0), canvas => Pill(canvas, 32, 16, Palette.Night.Darker(0.4f), Palette.Night, Palette.Edge.Fade(0.7f))),
        new("gauge/fill", 32, 16, new Vector4(8, 0, 8, 0), canvas => Pill(canvas, 32, 16, SKColors.White, new SKColor(190, 190, 200), SKColors.White.Fade(0.5f), 2.5f)),

        // Hides what lies above and below a dialog, and darkens the rest.
        new("shade", 8, 128, Vector4.Zero, canvas => canvas.DrawPaint(new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(
                new SKPoint(0, 0), new SKPoint(0, 128), [SKColors.White, SKColors.White, SKColors.White.Fade(0.75f), SKColors.White.Fade(0.75f), SKColors.White, SKColors.White],
                [0, 0.08f, 0.15f, 0.85f, 0.9f, 1], SKShaderTileMode.Clamp),
        })),

        new("badge/dot", 24, canvas => Notice(canvas, 24, 24)),
        new("badge/count", 36, 36, new Vector4(17, 17, 17, 17), canvas => Notice(canvas, 36, 36)),
        new("badge/new", 64, 32, Vector4.Zero, DrawNew),
        new("page/dot", 20, canvas => canvas.Circle(10, 10, 6, Palette.Snow.Fade(0.3f))),
        new("page/dot_on", 20, canvas =>
        {
            // The glow goes first so that the dot stays crisp on top; its radius of 10 just fills
            // the picture of 20.
            canvas.Glow(10, 10, 10, Palette.Jade);
            canvas.Circle(10, 10, 7, Palette.Jade.Lighter(0.4f));
        }),
    ];

    private static void Pill(SKCanvas canvas, float width, float height, SKColor top, SKColor bottom, SKColor line, float inset = 0.5f)
    {
        // Half the shorter side makes the ends half circles whichever way the pill lies: 8 for 32
        // by 16, 6 for 12 by 24.
        using var body = Surfaces.Rounded(inset, width, height, Math.Min(width, height) / 2);
        using var colors = Drawing.Downwards(0, height, top, bottom);
        canvas.Fill(body, colors);
        canvas.Line(body, line, 1);
    }

    private static void DrawHandle(SKCanvas canvas)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.5f);
        using var shadow = new SKPaint { Color = SKColors.Black.Fade(0.6f), MaskFilter = blur, IsAntialias = true };
        // The shadow lies 2 lower than the knob and is drawn first. It ends at 24 + 17 = 41, which
        // leaves 3 units for its blur.
        canvas.DrawCircle(22, 24, 17, shadow);
        Knob(canvas, 22, 22, 17);
    }

    private static void Knob(SKCanvas canvas, float x, float y, float radius)
    {
        using var paint = new SKPaint { Shader = Drawing.Downwards(y - radius, y + radius, SKColors.White, Palette.Silver), IsAntialias = true };
        canvas.DrawCircle(x, y, radius, paint);
    }

    private static void DrawSwitch(SKCanvas canvas, bool isOn)
    {
        if (isOn)
            Pill(canvas, 84, 44, Palette.Jade.Darker(0.15f), Palette.Jade, Palette.Jade.Lighter(0.4f));
        else
            Pill(canvas, 84, 44, Palette.Night, Palette.Slate, Palette.Edge);
        // The two places mirror each other, as 84 - 22 = 62, and a knob of 16 keeps 6 units free
        // above and below.
        var x = isOn ? 62 : 22;
        Knob(canvas, x, 22, 16);
        // The check fills the side that the knob has left: it spans 16 to 38, and the knob starts
        // at 62 - 16 = 46.
        if (isOn)
            Icons.Draw(canvas, "check", 16, 11, 22, SKColors.White.Fade(0.9f));
    }

    private static void DrawBox(SKCanvas canvas)
    {
        // The outline reaches 1.25 outwards from an inset of 3, so it is not cut. The mark spans 6
        // to 38 and is thus centred in the same 44.
        using var box = Surfaces.Rounded(3, 44, 44, 12);
        canvas.Fill(box, Palette.Night);
        canvas.Line(box, Palette.Edge.Lighter(0.2f), 2.5f);
    }

    private static void Notice(SKCanvas canvas, float width, float height)
    {
        // The dark shape under the red one shows as a rim of 3 - 0.5 = 2.5 units, which sets the
        // badge apart from what lies below. Equal sides give a circle; the count's borders of 17
        // leave 36 - 34 = 2 units in the middle to widen it for longer numbers.
        using var rim = Surfaces.Rounded(0.5f, width, height, height / 2);
        canvas.Fill(rim, Palette.Night);
        using var body = Surfaces.Rounded(3, width, height, height / 2);
        using var colors = Drawing.Downwards(0, height, Palette.Danger.Lighter(0.15f), Palette.Danger);
        canvas.Fill(body, colors);
    }

    private static void DrawNew(SKCanvas canvas)
    {
        // The word is part of the picture, so its recipe has no border: stretching would distort
        // the letters.
        using var body = Surfaces.Rounded(1, 64, 32, 16);
        using var colors = Drawing.Downwards(0, 32, Palette.Gold.Lighter(0.3f), Palette.Gold);
        canvas.Fill(body, colors);
        Letters.Draw(canvas, "NEW", 32, 16, 11, Palette.Night, 2.6f);
    }
}
