/*
 * Draws any moment of a short film and makes the sound that goes with it. The constructor prepares
 * the landscapes and figures as images and works out when each scene starts; Play and Draw both go
 * by these times, which keeps sound and picture together. Draw picks the scene from the time alone
 * and changes no field, so pictures can be drawn in any order and on several threads. Films with
 * fields show the sheet and the fields first; the others start at once with their powers, and the
 * sign ends them all.
 */
using Content.Pictures;
using Content.Pictures.Cards;
using Content.Pictures.Places;
using Content.Sounds;
using SkiaSharp;

namespace Content.Films;

/// <summary>
/// A film of folded paper: a sheet falls from the night and unfolds to the nine fields of the world, its powers look out, one after another,
/// and nine leaves join to the game's sign. Its times are those of its music, two seconds a bar.
/// </summary>
internal sealed class PaperFilm
{
    /// <summary>
    /// Many positions below are plain numbers made for this size, such as 420 for the glow or 690
    /// for the title, so they have to change along with it.
    /// </summary>
    public const int Width = 540;
    public const int Height = 960;

    private const float FieldsStart = 2;
    private const float PowerLength = 2;
    /// <summary>
    /// Three fields and two gaps take 3 * 156 + 2 * 8 = 484 of the 540 pixels across.
    /// </summary>
    private const float FieldSize = 156;
    private const float FieldGap = 8;
    private const float TitleHeight = 50;
    private const float TitleMargin = 30;

    private static readonly SKPoint middle = new(Width / 2f, 440);

    /// <summary>
    /// Drawn once for each film, as are the lands and figures; each picture then only scales them.
    /// </summary>
    private readonly SKImage night = Drawing.Draw(Backgrounds.Width, Backgrounds.Height, Backgrounds.All["place/night"]);
    private readonly SKImage dawn = Drawing.Draw(Backgrounds.Width, Backgrounds.Height, Backgrounds.All["place/title"]);
    private readonly string score;
    private readonly string title;
    private readonly Power[] powers;

    /// <summary>From the middle outwards, as they unfold.</summary>
    private readonly Field[] fields;

    private readonly float powersStart;
    private readonly float leavesStart;
    private readonly float signStart;

    /// <param name="score">The music, by its file.</param>
    /// <param name="title">Appears below the sign.</param>
    /// <param name="hasFields">Whether it begins with the sheet and the fields.</param>
    /// <param name="powers">Who looks out.</param>
    private PaperFilm(string score, string title, bool hasFields, params Power[] powers)
    {
        this.score = score;
        this.title = title;
        this.powers = powers;
        // The opening with its four powers gets 4, 12 and 14 as its starts and lasts 19 seconds; a
        // film of two powers without fields gets 0, 4 and 6 and lasts 11.
        powersStart = hasFields ? 4 : 0;
        leavesStart = powersStart + powers.Length * PowerLength;
        signStart = leavesStart + 2;
        (int X, int Y, Element Land)[] places =
        [
            (0, 0, Element.Light), (0, -1, Element.Fire), (1, 0, Element.Water), (0, 1, Element.Dark), (-1, 0, Element.Water),
            (1, -1, Element.Light), (1, 1, Element.Fire), (-1, 1, Element.Light), (-1, -1, Element.Dark),
        ];
        // The middle field shows the first power's own land, since the view falls into it just
        // before that power appears. This needs at least one power, also in films that never show
        // the fields. The others take the seeds 41 to 48, so their lands are the same at each run.
        fields = [.. places.Select((place, i) => new Field(place.X, place.Y, i == 0 ? powers[0].Land : LandOf(place.Land, 40 + i)))];
    }

    /// <summary>How the world came to be.</summary>
    public static PaperFilm Opening() => new("Opening", "NINEFOLD", true,
        new("lion", Element.Light, 1), new("owl", Element.Dark, 8), new("dragon", Element.Fire, 1), new("kraken", Element.Water, 9));

    /// <summary>Two rivals call to the ranked battles of a season.</summary>
    public static PaperFilm Season(string title) => new("Season", title, false, new("ronin", Element.Fire, 3), new("captain", Element.Water, 2));

    /// <summary>Before the story's first episode: who carries the letter, and who wrote it.</summary>
    public static PaperFilm Story(string title) => new("Season", title, false, new("fox", Element.Fire, 86), new("phoenix", Element.Fire, 81));

    /// <summary>Seconds; in the last one the music's final chord dies away.</summary>
    public float Length => signStart + 5;

    /// <summary>
    /// The score is read by its name only, so changing the scene lengths moves the sweeps and the
    /// drum but not the notes.
    /// </summary>
    public SoundBuffer Play()
    {
        var sound = Band.PlayOnce(Score.Read(score, "Films"));
        // One sweep for each power's entry and one for the turn to the sign, hence the "<=": the
        // opening has them at 4, 6, 8, 10 and 12 seconds.
        for (var at = powersStart; at <= leavesStart; at += PowerLength)
            Noise.Sweep(sound, at, 0.45, 1200, 5200, 0.12f, 0.5f, 0.4f);
        Noise.Drum(sound, signStart, 52, 0.3f, 1.4, 0.3f);
        return sound;
    }

    public void Draw(SKCanvas canvas, float time)
    {
        // Without fields powersStart is 0, and this branch is not taken.
        if (time < powersStart)
        {
            DrawPlace(canvas, night, time);
            DrawFields(canvas, time);
            return;
        }

        // In the opening, second 7 gives index 1 and since 1: the second power, one second after
        // its entry.
        var index = (int)((time - powersStart) / PowerLength);
        var since = (time - powersStart) % PowerLength;
        // From here on the index stays just past the last power, which stands for the sign.
        // Otherwise it would grow again every two seconds, and since would start anew and repeat
        // the unfolding.
        if (time >= leavesStart)
            (index, since) = (powers.Length, time - leavesStart);
        // The scene before lies underneath until the new one has unfolded over it. Adding
        // PowerLength carries its movement on from where it stood, without a jump.
        if (index > 0)
            DrawPower(canvas, powers[index - 1], since + PowerLength);
        canvas.Save();
        if (index > 0)
            ClipUnfolded(canvas, Smooth(since / 0.6f), index % 2 == 0 ? 1 : -1);
        if (index < powers.Length)
            DrawPower(canvas, powers[index], since);
        else
            DrawSign(canvas, time);
        // The clip must be gone before the fold is drawn, because the fold lies below the slanted
        // line, outside the clipped part.
        canvas.Restore();
        // The first power has nothing to unfold over, so it comes out of a white flash of half a
        // second, which also covers the cut from the fields.
        if (index > 0)
            DrawFold(canvas, Smooth(since / 0.6f), index % 2 == 0 ? 1 : -1);
        else
            DrawFlash(canvas, 0.8f * (1 - Smooth(since / 0.5f)));
    }

    private static SKImage LandOf(Element element, int seed) => Drawing.Draw(CardArt.Width, CardArt.Height, canvas =>
    {
        // Look and scenery draw from the same dice one after the other, so a seed gives the same
        // land only while the order of these calls stays.
        var dice = new Random(seed);
        var look = Look.Choose(new Subject(seed, "", element, Rarity.R), dice);
        Scenery.Draw(canvas, element, look, dice);
    });

    /// <summary>
    /// Starts and ends gently: 0.25 becomes about 0.16, and 0.5 stays 0.5. Values outside 0 to 1
    /// are clamped, so callers may pass times before the start or after the end.
    /// </summary>
    private static float Smooth(float way)
    {
        way = Math.Clamp(way, 0, 1);
        return way * way * (3 - 2 * way);
    }

    /// <summary>
    /// Starts fast and comes to rest: halfway in time, 0.875 of the way is done. It clamps as
    /// Smooth does.
    /// </summary>
    private static float SlowDown(float way) => 1 - MathF.Pow(1 - Math.Clamp(way, 0, 1), 3);

    private static void DrawImage(SKCanvas canvas, SKImage image, SKRect area) => canvas.DrawImage(image, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    private static void DrawFlash(SKCanvas canvas, float strength)
    {
        using var light = new SKPaint { Color = SKColors.White.Fade(strength) };
        canvas.DrawRect(0, 0, Width, Height, light);
    }

    private static void DrawPlace(SKCanvas canvas, SKImage place, float time)
    {
        // Two percent higher than the film at time 0 and growing slowly, so no edge shows above or
        // below; 42 percent of the surplus is cut off at the top.
        var scale = Height / (float)Backgrounds.Height * (1.02f + time * 0.008f);
        var (width, height) = (Backgrounds.Width * scale, Backgrounds.Height * scale);
        DrawImage(canvas, place, SKRect.Create((Width - width) / 2, (Height - height) * 0.42f, width, height));
    }

    private void DrawFields(SKCanvas canvas, float time)
    {
        canvas.Save();
        // In the end the view falls into the field in the middle.
        var zoom = 1 + MathF.Pow(Math.Clamp((time - 3.35f) / 0.65f, 0, 1), 2.4f) * 6.5f;
        // The zoom runs from 3.35 to 4 seconds and ends at 7.5. The middle field is then 1170
        // pixels wide and high, enough to fill the whole picture when the first power takes over.
        canvas.Scale(zoom, zoom, middle.X, middle.Y);
        if (time < FieldsStart)
            DrawSheet(canvas, time / FieldsStart);
        foreach (var (i, field) in fields.Index())
        {
            // Each field starts 0.11 seconds after the one before and takes 0.4. The ninth is open
            // at 3.28 seconds, just before the zoom begins.
            var way = SlowDown((time - FieldsStart - i * 0.11f) / 0.4f);
            // At exactly 2 seconds the sheet is no longer drawn and the way of each field is still
            // 0. Drawing the middle one all the same avoids a picture with neither.
            if (way > 0 || (i == 0 && time >= FieldsStart))
                DrawField(canvas, field, way);
        }

        canvas.Restore();
    }

    /// <summary>The sheet sways down like a leaf.</summary>
    private static void DrawSheet(SKCanvas canvas, float way)
    {
        // What is left of the fall, from 1 to 0. It drives height, sway, turn and tilt, so all of
        // them fade out together and the sheet lands flat, exactly where the middle field takes
        // its place.
        var left = 1 - SlowDown(way);
        var y = middle.Y - left * 620;
        canvas.Glow(middle.X + MathF.Sin(left * 7) * 120 * left, y, 210, Palette.Gold.Fade(0.35f));
        canvas.Save();
        canvas.Translate(middle.X + MathF.Sin(left * 7) * 120 * left, y);
        canvas.RotateDegrees(left * 160);
        canvas.Scale(1, 0.25f + 0.75f * MathF.Abs(MathF.Cos(left * 6)));
        DrawPaper(canvas, SKRect.Create(-FieldSize / 2, -FieldSize / 2, FieldSize, FieldSize));
        canvas.Restore();
    }

    private static void DrawPaper(SKCanvas canvas, SKRect area)
    {
        using var sheet = Drawing.Polygon(new(area.Left, area.Top), new(area.Right, area.Top), new(area.Right, area.Bottom), new(area.Left, area.Bottom));
        using var shine = SKShader.CreateLinearGradient(new(area.Left, area.Top), new(area.Right, area.Bottom), [SKColors.White, Palette.Silver], SKShaderTileMode.Clamp);
        canvas.Fill(sheet, shine);
        using var crease = Drawing.Polygon(new(area.Left, area.Bottom), new(area.Right, area.Top), new(area.Right, area.Bottom));
        canvas.Fill(crease, Palette.Mist.Fade(0.3f));
    }

    /// <summary>A field opens away from the middle; the one there turns over.</summary>
    private static void DrawField(SKCanvas canvas, Field field, float way)
    {
        var step = FieldSize + FieldGap;
        canvas.Save();
        canvas.Translate(middle.X + field.X * step, middle.Y + field.Y * step);
        var isOpen = way > 0.5f || (field.X, field.Y) != (0, 0);
        // The middle field narrows to nothing and widens again, changing from paper to land at the
        // half, when it has no width. The others just grow from 0 to 1.
        var fold = (field.X, field.Y) == (0, 0) ? MathF.Abs(1 - 2 * way) : way;
        var hinge = new SKPoint(-field.X * FieldSize / 2, -field.Y * FieldSize / 2);
        // The hinge is the edge or corner nearest the middle. Field (1, 0) grows in width only,
        // (0, 1) in height only, and (1, 1) in both from its inner corner; the middle one turns in
        // width only.
        canvas.Scale(field.X == 0 && field.Y != 0 ? 1 : fold, field.Y == 0 ? 1 : fold, hinge.X, hinge.Y);
        var area = SKRect.Create(-FieldSize / 2, -FieldSize / 2, FieldSize, FieldSize);
        if (isOpen)
        {
            canvas.Save();
            canvas.ClipRect(area, antialias: true);
            // The image is higher than the field, so the clip cuts about 55 pixels off its top and
            // 8 off its bottom.
            DrawImage(canvas, field.Land, SKRect.Create(area.Left, area.Top - FieldSize * 0.35f, FieldSize, FieldSize * 1.4f));
            canvas.Restore();
            using var light = new SKPaint { Color = SKColors.White.Fade(0.75f * (1 - way)) };
            canvas.DrawRect(area, light);
        }
        else
        {
            DrawPaper(canvas, area);
        }

        canvas.Restore();
    }

    private static void DrawPower(SKCanvas canvas, Power power, float since)
    {
        // The land stays behind while the figure comes nearer.
        var land = 1.5f - since * 0.03f;
        DrawCentered(canvas, power.Land, land, 0);
        canvas.Glow(Width / 2f, 420, 400 + MathF.Sin(since * 3) * 20, power.Glow.Fade(0.45f * Smooth(since * 2)));
        var rise = SlowDown(since / 1.1f);
        // So low that its cut edge stays below the picture.
        DrawCentered(canvas, power.Figure, 1.02f + rise * 0.14f + since * 0.03f, (1 - rise) * 150 + 66);
        DrawSparks(canvas, power.Glow, since, 30);
        DrawShade(canvas);
    }

    private static void DrawCentered(SKCanvas canvas, SKImage image, float scale, float down)
    {
        var (width, height) = (image.Width * scale, image.Height * scale);
        DrawImage(canvas, image, SKRect.Create((Width - width) / 2, (Height - height) / 2 + down, width, height));
    }

    private static void DrawSparks(SKCanvas canvas, SKColor color, float since, int count)
    {
        // The same seed for each picture gives each spark the same size, speed and start again, so
        // only the time moves it. One more throw of the dice in the loop would change all sparks
        // after it.
        var dice = new Random(7);
        for (var i = 0; i < count; i++)
        {
            var (speed, size) = (60 + dice.Next(160), 2 + dice.NextSingle() * 6);
            var x = dice.NextSingle() * Width + MathF.Sin(since * 2 + i) * 14;
            // The remainder brings a spark that leaves at the top back in at the bottom: a start
            // of 900 and a rise of 100 give 1000 % 960 = 40, so y is 920.
            var y = Height - (dice.NextSingle() * Height + since * speed) % Height;
            canvas.Save();
            canvas.RotateDegrees(since * 60 + i * 40, x, y);
            using var spark = Drawing.Polygon(new(x, y - size), new(x + size * 0.55f, y), new(x, y + size), new(x - size * 0.55f, y));
            canvas.Fill(spark, color.Lighter(0.4f).Fade(0.35f + dice.NextSingle() * 0.5f));
            canvas.Restore();
        }
    }

    private static void DrawShade(SKCanvas canvas)
    {
        // Clear up to 350 pixels from the centre, then darker outwards. The lower corners, about
        // 595 away, get some seven tenths of the full shade.
        using var shade = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new SKPoint(Width / 2f, 430), 700, [Palette.Night.WithAlpha(0), Palette.Night.WithAlpha(0), Palette.Night.Fade(0.8f)], [0, 0.5f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, Width, Height, shade);
    }

    /// <summary>Nine leaves fly in, one after the other, and shine up together.</summary>
    private void DrawSign(SKCanvas canvas, float time)
    {
        DrawPlace(canvas, dawn, time - leavesStart);
        var shine = Math.Clamp((time - signStart) / 0.7f, 0, 1);
        if (shine > 0)
        {
            Logo.DrawRays(canvas, middle.X, middle.Y - 40, 640, (time - signStart) * 0.12f, 0.3f);
            canvas.Glow(middle.X, middle.Y - 40, 330 + 60 * MathF.Sin((time - signStart) * 1.6f), Palette.Gold.Fade(0.5f));
        }

        for (var i = 0; i < Logo.Leaves; i++)
        {
            // Leaf i sets out 0.15 + i * 0.18 seconds after leavesStart and flies for 0.55. The
            // ninth arrives at 2.14 seconds, shortly after the shine has begun, while the flash is
            // still fading.
            var way = SlowDown((time - leavesStart - 0.15f - i * 0.18f) / 0.55f);
            if (way <= 0)
                continue;
            // Angles run clockwise from the top, so leaf 0 comes straight down from above.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Logo.Leaves);
            canvas.Save();
            canvas.Translate(sine * (1 - way) * 700, -cosine * (1 - way) * 700);
            // Each leaf turns about a point 100 pixels out from the sign's centre on its own side,
            // and that point travels with it. At the end both shift and turn are 0, and the leaf
            // sits where the logo has it.
            canvas.RotateDegrees((1 - way) * 200, middle.X + sine * 100, middle.Y - 40 - cosine * 100);
            Logo.DrawLeaf(canvas, i, middle.X, middle.Y - 40, 175);
            canvas.Restore();
        }

        if (shine <= 0)
            return;
        DrawSparks(canvas, Palette.Gold, time - signStart, 24);
        var name = Smooth((time - signStart - 0.4f) / 0.9f);
        // A long title is made smaller and a short one is not enlarged: one 600 pixels wide gets
        // 480 / 600 = 0.8 and so a height of 40.
        var size = Math.Min(1, (Width - 2 * TitleMargin) / Letters.WidthOf(title, TitleHeight));
        Letters.Draw(canvas, title, Width / 2f, 690 + (1 - name) * 24, TitleHeight * size, Palette.Snow.Fade(name), 9 * size);
        // Drawn last, so that it lies over the leaves and sparks too.
        DrawFlash(canvas, 0.9f * (1 - SlowDown(shine)));
    }

    /// <summary>Leaves only what has been unfolded: all above a slanted line that runs down the picture.</summary>
    private static void ClipUnfolded(SKCanvas canvas, float way, int side)
    {
        using var open = Drawing.Polygon(new(-10, -400), new(Width + 10, -400), new(Width + 10, LineAt(way, side, 1)), new(-10, LineAt(way, side, -1)));
        canvas.ClipPath(open, antialias: true);
    }

    /// <summary>The part of the sheet that is just being turned, which shows its bright back.</summary>
    private static void DrawFold(SKCanvas canvas, float way, int side)
    {
        if (way is <= 0 or >= 1)
            return;
        // The flap is deepest halfway, at 190 pixels, and has no depth at either end, so it
        // neither appears nor vanishes suddenly. The shadow reaches 1.35 times as far and is drawn
        // first, which leaves a strip of it below the flap.
        var depth = 190 * MathF.Sin(way * MathF.PI);
        var (left, right) = (LineAt(way, side, -1), LineAt(way, side, 1));
        using var shadow = Drawing.Polygon(new(-10, left), new(Width + 10, right), new(Width + 10, right + depth * 1.35f), new(-10, left + depth * 1.35f));
        canvas.Fill(shadow, Palette.Night.Fade(0.35f));
        using var flap = Drawing.Polygon(new(-10, left), new(Width + 10, right), new(Width + 10, right + depth), new(-10, left + depth));
        using var paper = Drawing.Downwards(Math.Min(left, right), Math.Max(left, right) + depth, SKColors.White, Palette.Silver, Palette.Haze);
        canvas.Fill(flap, paper);
    }

    /// <summary>
    /// The line's height at the left edge (-1) or the right (1); side turns the slant over. At way
    /// 0 it lies between -610 and -230, above the picture, and at way 1 between 1190 and 1570,
    /// below it, so an unfolding starts with nothing and ends with everything.
    /// </summary>
    private static float LineAt(float way, int side, int edge) => -420 + way * (Height + 840) + side * edge * 190;

    private sealed record Field(int X, int Y, SKImage Land);

    /// <summary>One of the four that made the world.</summary>
    private sealed class Power
    {
        public Power(string figure, Element element, int id)
        {
            // The id is also the seed of the land, so another id changes the scenery behind the
            // figure.
            var subject = new Subject(id, figure, element, Rarity.SR);
            Land = LandOf(element, subject.Id);
            Figure = Drawing.Draw(CardArt.Width, CardArt.Height, canvas => CardArt.DrawFigure(canvas, subject));
            Glow = Palette.Of(element);
        }

        public SKImage Land { get; }

        public SKImage Figure { get; }

        public SKColor Glow { get; }
    }
}
