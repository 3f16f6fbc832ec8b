/*
 * Turns the lines of a TextLayout into textured quads and adds them to a DrawList on each Draw.
 * Work runs in stages, each kept until its inputs change: Build makes quads from a Shape,
 * WriteVertices places and colours them from a Look, and Add copies them out by texture. PixelFit
 * measures how large the text appears in the window, and ChooseScale decides whether the present
 * letters can stay. WriteVertices reads the stored shape, so Draw must store a new one after Build
 * and before it.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// A text as quads, kept until something changes. Letters are drawn for the size at which they are seen and stand on whole pixels,
/// so they are sharp in every window. While a text grows or shrinks, the letters that it has are stretched; new ones come when it rests.
/// </summary>
internal sealed class TextMesh
{
    /// <summary>
    /// A run is layer * 64 + texture index: a face on the third texture gets 2 * 64 + 2 = 130, and
    /// dividing by 64 gives back both. This holds only while the index stays below 64.
    /// </summary>
    private const int MostTextures = 64;

    private static readonly Comparison<Quad> byRun = (a, b) => a.Run.CompareTo(b.Run);

    private readonly List<Quad> quads = [];
    /// <summary>
    /// The index here is part of each quad's run, so this list and the quads must be cleared
    /// together. Page is null for a sprite's texture.
    /// </summary>
    private readonly List<(Texture Texture, GlyphPage? Page)> textures = [];
    /// <summary>
    /// Four for each quad, in the order of the quads. The array only grows, so what lies beyond
    /// quads.Count * 4 is left over.
    /// </summary>
    private Vertex[] vertices = [];
    private Shape shape;
    private Look look;
    private float lastScale;
    /// <summary>
    /// False makes the next Draw measure again even if nothing has changed; only so does a text
    /// that stopped growing get its sharp letters.
    /// </summary>
    private bool isResting;

    /// <summary>What lies further behind is drawn first, for all letters.</summary>
    private enum Layer
    {
        Shadow,
        Outline,
        Face,
    }

    public void Draw(DrawList list, SceneObject owner, TextLayout layout, float shownPart, TextStyle? style, Color color, float opacity, Material? material, MaterialValues? values)
    {
        if (layout.Text.Length == 0 || opacity * color.A <= 0)
            return;
        var place = owner.Transform;
        var rect = place.Rect;
        // Shape holds the rectangle's corner but not its size, so a new size reaches the quads
        // only through the layout's version, read below.
        layout.Arrange(rect.Size);
        var atlas = Stage.Current.Service<GlyphAtlas>();
        ref readonly var view = ref list.Views[^1];
        var present = new Look(place.LocalToWorld, view.ViewProjection, view.Viewport, color, opacity);
        // Scale and IsUpright are taken over from the old shape, so this comparison finds only the
        // other changes; the true ones are filled in once the fit is known.
        var wanted = new Shape(layout.Version, (int)(layout.Pieces.Length * shownPart), rect.Min, style, atlas.Version, shape.Scale, shape.IsUpright);
        if (!isResting || present != look || wanted != shape)
        {
            var fit = PixelFit.Of(present);
            // Written as a negation so that NaN fails too. A scale of zero or a pivot at depth
            // zero ends here, before any kept state changes.
            if (!(fit.Scale > 0 && float.IsFinite(fit.Scale)))
                return;
            wanted = wanted with { Scale = ChooseScale(fit, owner), IsUpright = fit.IsUpright };
            if (wanted != shape)
            {
                Build(layout, wanted, atlas);
                // The atlas version is read again in case finding letters has changed it; with the
                // earlier number the next Draw would build once more.
                shape = wanted with { AtlasVersion = atlas.Version };
            }

            WriteVertices(present, fit);
            look = present;
            lastScale = fit.Scale;
            // At scale 1.2 with letters for 1, this stays false. If the next Draw still measures
            // 1.2, ChooseScale sees it unchanged, returns 1.2, and the letters are built anew.
            isResting = !fit.IsUpright || fit.Scale == shape.Scale;
        }

        Add(list, atlas.Frame, material, values);
    }

    /// <summary>The pixels of a unit for which letters are drawn.</summary>
    private float ChooseScale(in PixelFit fit, SceneObject owner)
    {
        var scale = fit.Scale;
        if (!fit.IsUpright)
        {
            // Steps of their own keep a moving camera from asking for new letters in every frame.
            var fits = !shape.IsUpright && scale <= shape.Scale && scale > shape.Scale * 0.4f;
            // Rounds up to a half power of two: 1.3 gives about 1.41, and 1.5 gives 2. Letters for
            // 2 then serve for scales above 0.8 up to 2.
            return fits ? shape.Scale : MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale) * 2) / 2);
        }

        // The same scale as at the last measuring means that the text rests, so it gets letters of
        // exactly this scale.
        if (scale == lastScale)
            return scale;
        // While the scale moves, letters for 2 are stretched between 0.8 and 2.6. Outside that
        // range new ones are built, at the resting scale if that is larger, so that a growing text
        // need not be built at several sizes on its way.
        if (shape.IsUpright && scale < shape.Scale * 1.3f && scale > shape.Scale * 0.4f)
            return shape.Scale;
        return Math.Max(scale, RestingScale(scale, owner));
    }

    /// <summary>The scale that a text has on its canvas when nothing between them is scaled: where one that pops up will end.</summary>
    private static float RestingScale(float scale, SceneObject owner)
    {
        var canvas = owner;
        while (canvas.Parent is { Transform.IsRect: true } parent)
            canvas = parent;
        // An object shrunk to a tenth of its canvas and seen at 0.2 gives 0.2 * 10 = 2. Without a
        // rectangle above it, the owner is its own canvas and the scale stays.
        return scale * UnitHeight(canvas.Transform) / UnitHeight(owner.Transform);
    }

    private static float UnitHeight(Transform place)
    {
        var toWorld = place.LocalToWorld;
        return new Vector3(toWorld.M21, toWorld.M22, toWorld.M23).Length();
    }

    private void Build(TextLayout layout, in Shape wanted, GlyphAtlas atlas)
    {
        quads.Clear();
        textures.Clear();
        foreach (ref readonly var line in layout.Lines)
        {
            var start = wanted.Corner + new Vector2(line.X, line.Baseline);
            // For a line of pieces 10 to 20 cut at 18, 14 shown pieces give 10..14, 30 give
            // 10..18, and 5 give an empty range instead of a negative one.
            foreach (ref readonly var piece in layout.Pieces[line.First..Math.Clamp(wanted.ShownPieces, line.First, line.CutAt)])
            {
                var pen = start + new Vector2(piece.X * layout.FittedSize, 0);
                if (piece.Sprite is { } sprite)
                    AddSprite(sprite, pen, piece.Scale * layout.FittedSize, wanted);
                else if (piece.Glyph is { } glyph && !piece.IsSpace)
                    AddLetter(glyph, LineBreaking.IsWide(piece.Character), pen, piece.Scale * layout.FittedSize, piece.Color, wanted, atlas);
            }

            if (line.IsCut)
            {
                var pen = start + new Vector2(layout.EndOf(line) * layout.FittedSize, 0);
                AddLetter(layout.EllipsisGlyph, true, pen, layout.CutScale(line) * layout.FittedSize, null, wanted, atlas);
            }
        }

        // Add needs equal runs side by side and the layers in order. Sorting is skipped where the
        // quads already stand so, as with plain letters on one page.
        for (var i = 1; i < quads.Count; i++)
        {
            if (quads[i].Run >= quads[i - 1].Run)
                continue;
            quads.Sort(byRun);
            break;
        }
    }

    private void AddLetter(Glyph glyph, bool isWide, Vector2 pen, float size, Color? color, in Shape wanted, GlyphAtlas atlas)
    {
        var pixels = size * wanted.Scale;
        // The letter size in fractions of a pixel, from one pixel up to the largest size that the
        // atlas draws.
        var steps = Math.Clamp((int)MathF.Round(pixels * GlyphAtlas.Steps), GlyphAtlas.Steps, (int)GlyphAtlas.LargestSize * GlyphAtlas.Steps);
        var isExact = wanted.IsUpright && pixels <= GlyphAtlas.LargestSize;
        // How many text units one atlas pixel covers. An upright letter beyond the largest size is
        // drawn at that size and stretched: at twice the size, each atlas pixel covers two window
        // pixels.
        var pixel = isExact ? 1 / wanted.Scale : size * GlyphAtlas.Steps / steps;
        var shift = 0;
        if (isExact)
        {
            // Narrow letters need finer places than whole pixels to stand at even distances.
            var at = isWide ? (int)MathF.Round(pen.X * wanted.Scale) * GlyphAtlas.Steps : (int)MathF.Round(pen.X * wanted.Scale * GlyphAtlas.Steps);
            // The mask takes the remainder, which needs Steps to be a power of two, and is never
            // negative. With 4 steps, 10 would give pixel 2 and shift 2, and -3 would give pixel
            // -1 and shift 1.
            shift = at & (GlyphAtlas.Steps - 1);
            pen = new Vector2((at - shift) / GlyphAtlas.Steps, MathF.Round(pen.Y * wanted.Scale)) * pixel;
        }

        var style = wanted.Style;
        // Rounded up, so that even the thinnest outline takes one step. The shadow uses the same
        // width and so falls from the outlined letter.
        var outline = style is null ? 0 : (int)MathF.Ceiling(style.OutlineWidth * steps);
        if (style is { ShadowColor.A: > 0 })
        {
            var offset = style.ShadowOffset * size;
            // Whole pixels keep the shadow as sharp as the letter, which already stands on them.
            if (isExact)
                offset = new Vector2(MathF.Round(offset.X / pixel), MathF.Round(offset.Y / pixel)) * pixel;
            AddGlyph(Layer.Shadow, atlas.Find(glyph, steps, outline, shift), pen + offset, pixel, null, atlas.Frame);
        }

        if (outline > 0)
            AddGlyph(Layer.Outline, atlas.Find(glyph, steps, outline, shift), pen, pixel, null, atlas.Frame);
        AddGlyph(Layer.Face, atlas.Find(glyph, steps, 0, shift), pen, pixel, color, atlas.Frame);
    }

    private void AddGlyph(Layer layer, AtlasGlyph glyph, Vector2 pen, float pixel, Color? color, long frame)
    {
        // A glyph without a page has nothing to draw and gets no quad.
        if (glyph.Page is not { } page)
            return;
        page.LastSeen = frame;
        var min = pen + glyph.Area.Min * pixel;
        // Null stands for the text's own colour, which WriteVertices fills in, so a change of
        // colour needs no new quads. White keeps the colours of a glyph that has its own.
        quads.Add(new Quad(RunOf(layer, page.Texture, page), min, min + glyph.Area.Size * pixel, glyph.TopLeft, glyph.BottomRight, glyph.HasColors ? Color.White : color));
    }

    private void AddSprite(Sprite sprite, Vector2 pen, float size, in Shape wanted)
    {
        var (topLeft, bottomRight) = sprite.Uv;
        // Centres the picture on the height Middle * size above the baseline. The width follows
        // its proportions: a 64 x 32 sprite at size 20 becomes 40 wide.
        var min = pen + new Vector2(0, (TextLayout.Middle - 0.5f) * size);
        if (wanted.IsUpright)
            min = new Vector2(MathF.Round(min.X * wanted.Scale), MathF.Round(min.Y * wanted.Scale)) / wanted.Scale;
        var max = min + new Vector2(size * sprite.Size.X / sprite.Size.Y, size);
        quads.Add(new Quad(RunOf(Layer.Face, sprite.Texture, null), min, max, topLeft, bottomRight, Color.White));
    }

    private int RunOf(Layer layer, Texture texture, GlyphPage? page)
    {
        var index = 0;
        while (index < textures.Count && !ReferenceEquals(textures[index].Texture, texture))
            index++;
        if (index == textures.Count)
            textures.Add((texture, page));
        return (int)layer * MostTextures + index;
    }

    private void WriteVertices(in Look present, in PixelFit fit)
    {
        if (vertices.Length < quads.Count * 4)
            vertices = new Vertex[Math.Max(quads.Count, vertices.Length / 2) * 4];
        var toWorld = present.ToWorld;
        var right = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        var origin = toWorld.Translation;
        if (fit.IsUpright && fit.Scale == shape.Scale)
        {
            // The quads stand on whole pixels counted from the pivot, so the pivot must stand on
            // one too: at 100.3 everything moves by -0.3 pixels. Stretched letters would gain
            // nothing from it.
            var shift = new Vector2(MathF.Round(fit.Origin.X), MathF.Round(fit.Origin.Y)) - fit.Origin;
            origin += (right * shift.X + up * shift.Y) / fit.Scale;
        }

        // What lies under a letter shows through it while it fades, so it fades sooner.
        var alpha = present.Opacity * present.Color.A;
        var text = present.Color.WithAlpha(alpha).ToBytes();
        // At an alpha of 0.5, outline and shadow are left with 0.25 of their own.
        var outline = Fade(shape.Style?.OutlineColor ?? default, alpha * alpha);
        var shadow = Fade(shape.Style?.ShadowColor ?? default, alpha * alpha);
        var at = 0;
        foreach (var quad in quads)
        {
            var color = (Layer)(quad.Run / MostTextures) switch
            {
                Layer.Shadow => shadow,
                Layer.Outline => outline,
                _ => quad.Color is { } own ? Fade(own, alpha) : text,
            };
            var (left, bottom) = (origin + right * quad.Min.X, up * quad.Min.Y);
            var (farther, top) = (origin + right * quad.Max.X, up * quad.Max.Y);
            // The corners go bottom left, top left, top right, bottom right. The texture's TopLeft
            // belongs to the upper edge, as y points up in the text.
            vertices[at++] = new Vertex(left + bottom, new Vector2(quad.TopLeft.X, quad.BottomRight.Y), color);
            vertices[at++] = new Vertex(left + top, quad.TopLeft, color);
            vertices[at++] = new Vertex(farther + top, new Vector2(quad.BottomRight.X, quad.TopLeft.Y), color);
            vertices[at++] = new Vertex(farther + bottom, quad.BottomRight, color);
        }
    }

    private static uint Fade(Color color, float alpha) => color.WithAlpha(color.A * alpha).ToBytes();

    private void Add(DrawList list, long frame, Material? material, MaterialValues? values)
    {
        // One call for each stretch of equal runs: 64, 64, 128 gives two quads, then one.
        for (var first = 0; first < quads.Count;)
        {
            var run = quads[first].Run;
            var end = first + 1;
            while (end < quads.Count && quads[end].Run == run)
                end++;
            var (texture, page) = textures[run % MostTextures];
            // Set on every Draw, since Build, which also marks pages, is skipped while nothing
            // changes.
            if (page is not null)
                page.LastSeen = frame;
            vertices.AsSpan(first * 4, (end - first) * 4).CopyTo(list.AddQuads(end - first, texture, material, values));
            first = end;
        }
    }

    /// <summary>A rectangle in the text's own units. Quads of one run have the same layer and texture.</summary>
    private readonly record struct Quad(int Run, Vector2 Min, Vector2 Max, Vector2 TopLeft, Vector2 BottomRight, Color? Color);

    /// <summary>All that the quads follow from.</summary>
    private readonly record struct Shape(int LayoutVersion, int ShownPieces, Vector2 Corner, TextStyle? Style, int AtlasVersion, float Scale, bool IsUpright);

    /// <summary>All that the vertices follow from besides.</summary>
    private readonly record struct Look(Matrix4x4 ToWorld, Matrix4x4 ViewProjection, Rect Viewport, Color Color, float Opacity);

    /// <summary>How the text meets the window's pixels.</summary>
    /// <param name="Scale">The pixels of a unit.</param>
    /// <param name="IsUpright">Whether it is neither turned nor seen in perspective.</param>
    /// <param name="Origin">The pixel of its pivot.</param>
    private readonly record struct PixelFit(float Scale, bool IsUpright, Vector2 Origin)
    {
        public static PixelFit Of(in Look look)
        {
            var toClip = look.ToWorld * look.ViewProjection;
            var half = look.Viewport.Size / 2;
            // The clip w at the pivot. In perspective the scale is therefore right there and only
            // near enough for the rest of the text.
            var depth = MathF.Abs(toClip.M44);
            var right = new Vector2(toClip.M11, toClip.M12) * half / depth;
            var up = new Vector2(toClip.M21, toClip.M22) * half / depth;
            var (width, height) = (right.Length(), up.Length());
            // Zero M14 and M24 mean that depth is the same all over the text; positive right.X and
            // up.Y rule out mirroring. Tilt and uneven scaling together must stay under a
            // thousandth of the height: 0.002 at a scale of 2.
            var isUpright = toClip.M14 == 0 && toClip.M24 == 0 && right.X > 0 && up.Y > 0
                && MathF.Abs(right.Y) + MathF.Abs(up.X) + MathF.Abs(width - height) < 0.001f * height;
            // The larger side counts, so that letters stretched one way are not drawn too coarse.
            // Clip space runs from -1 to 1: an x of 0.5 in a window 720 wide is 360 + 180 = 540.
            return new PixelFit(Math.Max(width, height), isUpright, look.Viewport.Min + half + new Vector2(toClip.M41, toClip.M42) * half / depth);
        }
    }
}
