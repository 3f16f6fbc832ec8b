using SkiaSharp;

namespace Content.Pictures.Cards;

/// <summary>Draws what is on a card: the figure before a scene of its element.</summary>
internal static class CardArt
{
    public const int Width = 500;
    public const int Height = 700;

    public static void Draw(SKCanvas canvas, Subject subject)
    {
        var dice = new Random(subject.Id);
        var look = Look.Choose(subject, dice);
        Scenery.Draw(canvas, subject.Element, look, dice);
        Halo.Draw(canvas, subject, look);
        DrawCutEdge(canvas, subject, look);
        DrawFigure(canvas, subject, look);
        Scenery.DrawFront(canvas, subject.Element, look, dice);
    }

    /// <summary>The figure without a scene.</summary>
    public static void DrawFigure(SKCanvas canvas, Subject subject)
    {
        using var shadow = SKImageFilter.CreateDropShadow(0, 6, 14, 14, Palette.Night.Fade(0.7f));
        using var paint = new SKPaint { ImageFilter = shadow };
        canvas.SaveLayer(paint);
        DrawFigure(canvas, subject, Look.Choose(subject, new Random(subject.Id)));
        canvas.Restore();
    }

    /// <summary>The figure without a scene, whose lower end is lost in mist.</summary>
    /// <param name="canvas">Where to draw.</param>
    /// <param name="subject">Whom it shows.</param>
    /// <param name="mist">How far down it is still clear.</param>
    public static void DrawBust(SKCanvas canvas, Subject subject, float mist)
    {
        canvas.SaveLayer();
        DrawFigure(canvas, subject);
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = Drawing.Downwards(mist, 690, SKColors.White, SKColors.White.WithAlpha(0)) };
        canvas.DrawPaint(paint);
        canvas.Restore();
    }

    /// <summary>The figure before nothing but its scene's sky.</summary>
    public static void DrawFace(SKCanvas canvas, Subject subject)
    {
        var look = Look.Choose(subject, new Random(subject.Id));
        using (var sky = new SKPaint { Shader = Drawing.Downwards(80, 520, look.Sky, Tint.Mix(look.Sky, look.Glow, 0.6f)) })
            canvas.DrawRect(0, 0, Width, Height, sky);
        DrawFigure(canvas, subject);
    }

    /// <summary>A light rim with a dark line inside it: whatever the colours of figure and scene, one of the two parts them, also on a small card.</summary>
    private static void DrawCutEdge(SKCanvas canvas, Subject subject, Look look)
    {
        using var outline = Figure.Read(subject.Figure).Outline();
        using var rim = Drawing.Downwards(120, 680, look.Glow.Lighter(0.55f), look.Glow, Tint.Mix(look.Glow, look.Sky, 0.6f));
        using var paint = new SKPaint { Shader = rim, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 15, StrokeJoin = SKStrokeJoin.Round };
        canvas.DrawPath(outline, paint);
        canvas.Line(outline, look.Deep, 6);
    }

    private static void DrawFigure(SKCanvas canvas, Subject subject, Look look)
    {
        canvas.SaveLayer();
        Figure.Read(subject.Figure).Draw(canvas, look.Materials);

        // The scene's light lies on the shoulders and its shade rises from below.
        using var light = new SKPaint { BlendMode = SKBlendMode.SrcATop, Shader = Drawing.Downwards(60, 700, look.Glow.Fade(0.22f), look.Glow.Fade(0), look.Deep.Fade(0), look.Deep.Fade(0.6f)) };
        canvas.DrawRect(0, 0, Width, Height, light);
        canvas.Restore();
    }
}
