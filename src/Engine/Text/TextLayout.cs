using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>
/// Finds the place of every letter of a text in a box whose lower left corner is the origin; y points up. Distances are the same for
/// every font of the machine but for the widths of the letters. Call <see cref="Invalidate"/> after a change of the fields.
/// </summary>
internal sealed class TextLayout
{
    /// <summary>The base line's distance from the top and the bottom of a line, so that letters stand in its middle.</summary>
    public const float Ascent = 0.98f;
    public const float Descent = 0.22f;

    /// <summary>The middle of the letters above the base line.</summary>
    public const float Middle = (Ascent - Descent) / 2;

    /// <summary>Rounding must neither wrap a text in a box of exactly its own width nor make a line that is just long enough too short.</summary>
    private const float Tolerance = 0.002f;

    /// <summary>How much of a line is filled at least where it ends early for a phrase.</summary>
    private const float LeastFilled = 0.5f;

    /// <summary>Where lines end if they can.</summary>
    private enum BreakAt
    {
        Word,

        /// <summary>Between phrases or behind "の", unless that leaves much of a line empty.</summary>
        NearPhrase,
        Phrase,
        Sentence,
    }

    public string Text = "";
    public float Size = 24;
    public float SmallestSize;
    public FontAsset? Font;
    public bool Bold;
    public TextAlignment Alignment;
    public VerticalAlignment VerticalAlignment = VerticalAlignment.Middle;
    public bool Wraps = true;
    public bool Ellipsis;
    public bool IsTyped;
    public float LineSpacing = 1;
    public bool HasMarkup;
    public Sprite[]? Sprites;

    private readonly List<TextPiece> pieces = [];
    private readonly List<TextLine> lines = [];
    private readonly Stack<Color> colors = new();
    private readonly Stack<float> scales = new();
    private bool isRead;
    private bool isArranged;
    private float brokenAt = -1;
    private bool isTight;
    private bool hasGrown;
    private bool brokeWord;
    private float preferredWidth = -1;
    private (float Width, float Height)? measured;
    private Vector2 box;

    /// <summary>Counts up whenever letters may stand elsewhere.</summary>
    public int Version { get; private set; }

    /// <summary>The size after shrinking to the box.</summary>
    public float FittedSize { get; private set; }

    /// <summary>What the lines cover, which may be more than the box.</summary>
    public Rect Extent { get; private set; }

    public ReadOnlySpan<TextPiece> Pieces => CollectionsMarshal.AsSpan(pieces);

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    public Glyph EllipsisGlyph => (Font ?? FontAsset.Default).Find('…', Bold);

    public float PreferredWidth
    {
        get
        {
            if (preferredWidth < 0)
            {
                Break(float.PositiveInfinity);
                preferredWidth = LongestLine() * Size;
            }

            return preferredWidth;
        }
    }

    public void Invalidate()
    {
        isRead = isArranged = false;
        preferredWidth = -1;
        measured = null;
        Version++;
    }

    public float HeightAt(float width)
    {
        if (measured is { } known && known.Width == width)
            return known.Height;
        Break(LimitFor(width, Size));
        measured = (width, TotalHeight(Size));
        return measured.Value.Height;
    }

    /// <summary>Places all letters in a box of a size.</summary>
    public void Arrange(Vector2 size)
    {
        if (isArranged && box == size)
            return;
        box = size;
        Version++;
        FittedSize = Fit();
        if (Ellipsis)
            Cut();
        Place();
        isArranged = true;
    }

    public (Vector2 Center, float Height) CaretAt(int index)
    {
        var at = 0;
        while (at < pieces.Count && pieces[at].Index < index)
            at++;
        var number = 0;
        while (number < lines.Count - 1 && lines[number].End <= at)
            number++;
        var line = lines[number];
        var x = at < pieces.Count ? pieces[at].X : EndOf(line);
        var scale = line.Scale * FittedSize;
        return (new Vector2(line.X + x * FittedSize, line.Baseline + Middle * scale), (Ascent + Descent) * scale);
    }

    public int IndexAt(Vector2 point)
    {
        var number = 0;
        while (number < lines.Count - 1 && point.Y < lines[number].Baseline - Descent * lines[number].Scale * FittedSize)
            number++;
        var line = lines[number];
        var x = (point.X - line.X) / FittedSize;
        for (var i = line.First; i < line.End; i++)
        {
            // The place behind a wrapped line's last space is the start of the next line.
            var isLast = i == line.End - 1 && number < lines.Count - 1 && pieces[i].IsSpace;
            if (isLast || pieces[i].IsFeed || x < pieces[i].X + pieces[i].Advance / 2)
                return pieces[i].Index;
        }

        return line.End < pieces.Count ? pieces[line.End].Index : Text.Length;
    }

    /// <summary>The scale of the "…" that ends a cut line.</summary>
    public float CutScale(in TextLine line) => line.CutAt > line.First ? pieces[line.CutAt - 1].Scale : 1;

    /// <summary>The end of a line's last shown piece, spaces included.</summary>
    public float EndOf(in TextLine line)
    {
        if (line.CutAt == line.First)
            return 0;
        var last = pieces[line.CutAt - 1];
        return last.X + last.Advance;
    }

    private static float HeightOf(in TextLine line, float size) => (Ascent + Descent) * line.Scale * size;

    /// <summary>Turns the text into pieces, following its markup.</summary>
    private void Read()
    {
        isRead = true;
        brokenAt = -1;
        pieces.Clear();
        colors.Clear();
        scales.Clear();
        var boldDepth = Bold ? 1 : 0;
        var text = Text.AsSpan();
        for (var i = 0; i < text.Length;)
        {
            if (HasMarkup && text[i] == '<' && MarkupTag.TryRead(text[i..], out var tag))
            {
                Follow(tag, i, ref boldDepth);
                i += tag.Length;
                continue;
            }

            Rune.DecodeFromUtf16(text[i..], out var rune, out var length);
            if (IsShown(rune))
                Add(i, rune.Value is '\u2028' ? '\n' : rune.Value, boldDepth > 0);
            i += length;
        }
    }

    private static bool IsShown(Rune rune) =>
        rune.Value is '\n' or '\t' or '\u2028' || !(VariesEmoji(rune.Value) || Rune.GetUnicodeCategory(rune) is UnicodeCategory.Control or UnicodeCategory.Format);

    /// <summary>Skin tones, key caps and the like would stand as pictures of their own behind the emoji that they belong to.</summary>
    private static bool VariesEmoji(int character) => character is (>= 0xFE00 and <= 0xFE0F) or (>= 0x1F3FB and <= 0x1F3FF) or 0x20E3;

    private void Follow(in MarkupTag tag, int index, ref int boldDepth)
    {
        switch (tag.Kind)
        {
            case MarkupKind.Color:
                colors.Push(tag.Color);
                break;
            case MarkupKind.ColorEnd:
                colors.TryPop(out _);
                break;
            case MarkupKind.Size:
                scales.Push(tag.Number);
                break;
            case MarkupKind.SizeEnd:
                scales.TryPop(out _);
                break;
            case MarkupKind.Bold:
                boldDepth++;
                break;
            case MarkupKind.BoldEnd:
                boldDepth = Math.Max(0, boldDepth - 1);
                break;
            case MarkupKind.Sprite when Sprites is not null && tag.Number < Sprites.Length && Sprites[(int)tag.Number].Exists():
                Add(index, Sprites[(int)tag.Number]);
                break;
        }
    }

    private void Add(int index, int character, bool isBold)
    {
        var scale = scales.TryPeek(out var set) ? set : 1;
        var glyph = character == '\n' ? null : (Font ?? FontAsset.Default).Find(character == '\t' ? ' ' : character, isBold);
        pieces.Add(new TextPiece
        {
            Index = index,
            Character = character,
            Glyph = glyph,
            Scale = scale,
            Advance = (glyph?.Advance ?? 0) * scale * (character == '\t' ? 4 : 1),
            Color = colors.TryPeek(out var color) ? color : null,
            // A picture stays with what follows it, as an icon with its number.
            MayStartLine = pieces.Count > 0 && pieces[^1].Sprite is null && Text[index - 1] != LineBreaking.Joiner && LineBreaking.MayBreak(pieces[^1].Character, character),
            ContinuesWord = pieces.Count > 0 && LineBreaking.IsKatakana(pieces[^1].Character) && LineBreaking.IsKatakana(character),
            StartsPhrase = pieces.Count > 0 && LineBreaking.StartsPhrase(pieces.Count > 1 ? pieces[^2].Character : 0, pieces[^1].Character, character),
            StartsSentence = pieces.Count > 1 && LineBreaking.StartsSentence(pieces[pieces[^1].IsSpace ? ^2 : ^1].Character, character),
        });
    }

    private void Add(int index, Sprite sprite)
    {
        var scale = scales.TryPeek(out var set) ? set : 1;
        pieces.Add(new TextPiece
        {
            Index = index,
            Sprite = sprite,
            Scale = scale,
            Advance = scale * sprite.Size.X / sprite.Size.Y,
            MayStartLine = pieces.Count > 0 && (pieces[^1].IsSpace || LineBreaking.IsWide(pieces[^1].Character)),
            StartsPhrase = true,
        });
    }

    /// <summary>A box without a width, as before the first layout, wraps nothing.</summary>
    private float LimitFor(float width, float size) => Wraps && width > 0 ? width / size : float.PositiveInfinity;

    /// <summary>Ends lines so that none is longer than a limit, given as a part of the font size.</summary>
    /// <param name="limit">How long a line may be.</param>
    /// <param name="tight">Whether words are split for the fewest lines, which is for boxes without room for more.</param>
    private void Break(float limit, bool tight = false)
    {
        if (!isRead)
            Read();
        if (brokenAt == limit && isTight == tight)
            return;
        brokenAt = limit;
        isTight = tight;
        isArranged = brokeWord = hasGrown = false;
        lines.Clear();
        for (var first = 0; first <= pieces.Count;)
        {
            var feed = first;
            while (feed < pieces.Count && !pieces[feed].IsFeed)
                feed++;
            BreakParagraph(first, feed, limit);
            first = feed + 1;
        }
    }

    /// <summary>
    /// Two lines end between sentences, or else, like three, between phrases, as long as that takes no more of them. A long paragraph reads better with its lines
    /// well filled. More are taken only before a word is split. What the player is typing must not jump from line to line.
    /// </summary>
    private void BreakParagraph(int first, int feed, float limit)
    {
        var start = lines.Count;
        BreakParagraph(first, feed, limit, BreakAt.Word);
        var fewest = lines.Count - start;
        if (IsTyped || fewest == 1)
            return;
        for (var place = fewest switch { 2 => BreakAt.Sentence, 3 => BreakAt.Phrase, _ => BreakAt.NearPhrase }; place >= BreakAt.Word; place--)
        {
            lines.RemoveRange(start, lines.Count - start);
            BreakParagraph(first, feed, limit, place);
            if (lines.Count - start <= fewest)
                return;
            if (place == BreakAt.NearPhrase && !isTight)
            {
                hasGrown = true;
                return;
            }
        }
    }

    private void BreakParagraph(int first, int feed, float limit, BreakAt place)
    {
        var (end, endInWord, endOfPhrase, endOfSentence) = (first, first, first, first);
        var x = 0f;
        for (var i = first; i < feed; i++)
        {
            ref var piece = ref CollectionsMarshal.AsSpan(pieces)[i];
            piece.X = x;
            if (piece.MayStartLine && piece.ContinuesWord)
                endInWord = i;
            else if (piece.MayStartLine)
                end = i;
            if (piece.MayStartLine && (piece.StartsPhrase || (place == BreakAt.NearPhrase && i > 0 && LineBreaking.StartsNoun(pieces[i - 1].Character, piece.Character))))
                endOfPhrase = i;
            if (piece.MayStartLine && piece.StartsSentence)
                endOfSentence = i;
            if (x + piece.Advance > limit + Tolerance && i > first && !piece.IsSpace)
            {
                brokeWord |= end <= first;
                if (place == BreakAt.Sentence && endOfSentence > first)
                    end = endOfSentence;
                else if (endOfPhrase > first && (place >= BreakAt.Phrase || (place == BreakAt.NearPhrase && pieces[endOfPhrase].X + Tolerance >= limit * LeastFilled)))
                    end = endOfPhrase;
                else if (end <= first)
                    end = endInWord > first ? endInWord : i;
                AddLine(first, end);
                first = end;
                i = end - 1;
                x = 0;
                continue;
            }

            x += piece.Advance;
        }

        if (feed < pieces.Count)
            CollectionsMarshal.AsSpan(pieces)[feed].X = x;
        AddLine(first, Math.Min(feed + 1, pieces.Count));
    }

    private void AddLine(int first, int end)
    {
        var line = new TextLine { First = first, End = end, CutAt = end };
        for (var i = first; i < end; i++)
        {
            var piece = pieces[i];
            line.Scale = Math.Max(line.Scale, piece.Scale);
            if (!piece.IsSpace && !piece.IsFeed)
                line.Width = piece.X + piece.Advance;
        }

        if (line.Scale == 0)
            line.Scale = 1;
        lines.Add(line);
    }

    /// <summary>Finds the largest allowed size at which the text fits the box, and breaks the lines for it.</summary>
    private float Fit()
    {
        if (Fits(Size) || SmallestSize <= 0 || SmallestSize >= Size)
            return Size;

        // Whole steps only, so that texts of like length share their glyphs.
        var (low, high) = (0, (int)MathF.Ceiling(Size - SmallestSize));
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (Fits(SmallestSize + middle))
                low = middle;
            else
                high = middle;
        }

        var size = SmallestSize + low;
        Fits(size);
        return size;
    }

    /// <summary>Breaks the lines for the box, and tells whether they fit it.</summary>
    private bool Fits(float size)
    {
        var limit = LimitFor(box.X, size);
        var room = box.Y + Tolerance * size;
        Break(limit);
        if (hasGrown && TotalHeight(size) > room)
            Break(limit, tight: true);
        return !brokeWord && LongestLine() * size <= box.X + Tolerance * size && TotalHeight(size) <= room;
    }

    private float LongestLine()
    {
        var longest = 0f;
        foreach (var line in lines)
            longest = Math.Max(longest, line.Width);
        return longest;
    }

    private float TotalHeight(float size)
    {
        var height = HeightOf(lines[^1], size);
        for (var i = 0; i < lines.Count - 1; i++)
            height += HeightOf(lines[i], size) * LineSpacing;
        return height;
    }

    /// <summary>Ends what does not fit the box in "…".</summary>
    private void Cut()
    {
        var span = CollectionsMarshal.AsSpan(lines);
        var shown = 0;
        for (var height = 0f; shown < span.Length; shown++)
        {
            if (shown > 0 && height + HeightOf(span[shown], FittedSize) > box.Y + Tolerance * FittedSize)
                break;
            height += HeightOf(span[shown], FittedSize) * LineSpacing;
        }

        var limit = box.X / FittedSize + Tolerance;
        for (var i = 0; i < shown; i++)
        {
            if (span[i].Width > limit || (i == shown - 1 && shown < span.Length))
                Cut(ref span[i], limit);
        }

        if (shown < span.Length)
        {
            lines.RemoveRange(shown, lines.Count - shown);
            brokenAt = -1;
        }
    }

    private void Cut(ref TextLine line, float limit)
    {
        var dots = EllipsisGlyph.Advance;
        while (line.CutAt > line.First)
        {
            var last = pieces[line.CutAt - 1];
            if (!last.IsFeed && !last.IsSpace && last.X + last.Advance + dots * last.Scale <= limit)
                break;
            line.CutAt--;
        }

        line.Width = (line.CutAt > line.First ? EndOf(line) : 0) + dots * CutScale(line);
        brokenAt = -1;
    }

    private void Place()
    {
        var free = box.Y - TotalHeight(FittedSize);
        var top = box.Y - VerticalAlignment switch
        {
            VerticalAlignment.Top => 0,
            VerticalAlignment.Middle => free / 2,
            _ => free,
        };
        var left = box.X;
        var start = top;
        foreach (ref var line in CollectionsMarshal.AsSpan(lines))
        {
            var rest = box.X - line.Width * FittedSize;
            line.X = Alignment switch
            {
                TextAlignment.Left => 0,
                TextAlignment.Center => rest / 2,
                _ => rest,
            };
            left = Math.Min(left, line.X);
            line.Baseline = top - Ascent * line.Scale * FittedSize;
            top -= HeightOf(line, FittedSize) * LineSpacing;
        }

        var bottom = lines[^1].Baseline - Descent * lines[^1].Scale * FittedSize;
        Extent = new Rect(left, bottom, LongestLine() * FittedSize, start - bottom);
    }
}
