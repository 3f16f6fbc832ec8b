/*
 * Lays out short texts with TextLayout and checks where lines break, which tags vanish, what size
 * is fitted, where dots cut a text and which index a caret point leads to. A test sets the text
 * and its options, calls Arrange with a box, and then reads Lines, Pieces or FittedSize. After the
 * text of an arranged layout is changed, Invalidate comes before the next Arrange. WidthOf
 * measures a character so that boxes follow the font's own widths, and Shown turns the pieces of a
 * line back into a string to compare.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

public class TextLayoutTests
{
    /// <summary>Lines are given with "|" between them; the box is as many Japanese characters wide as the last number says.</summary>
    [Theory]
    [InlineData("あいうえおかき", "あいう|えおか|き")]
    [InlineData("あいう\u2060えお", "あい|うえお")]
    [InlineData("あいう。えお", "あい|う。|えお")]
    [InlineData("カーカッカ", "カー|カッカ")]
    [InlineData("あいカードう", "あい|カード|う")]
    [InlineData("アイウーエ", "アイ|ウーエ")]
    [InlineData("あい「うえ」", "あい|「う|え」")]
    [InlineData("あいう……え", "あい|う……|え")]
    [InlineData("あ\n\nいうえお", "あ\n|\n|いうえ|お")]
    [InlineData("あいう えお", "あいう |えお")]
    [InlineData("にgoal ら", "に|goal |ら")]
    [InlineData("火の鳥を見た", "火の鳥|を見た")]
    [InlineData("3枚のお札", "3枚の|お札")]
    [InlineData("火を見に行く", "火を|見に|行く")]
    [InlineData("火を見に行く", "火を見|に行く", 60)]
    [InlineData("に引き算", "に|引き算")]
    [InlineData("を気に入", "を|気に入")]
    [InlineData("𠮷野家野家", "𠮷野家|野家")]
    [InlineData("火火火火火火いい火だす", "火火火|火火火|いい|火だす")]
    [InlineData("で。火の鳥", "で。|火の鳥")]
    [InlineData("火を移動し火を移動し", "火を|移動し|火を|移動し")]
    [InlineData("カはいるカはいるカはいる", "カは|いる|カは|いる|カは|いる")]
    [InlineData("カはいるカはいるカはいる", "カはい|るカは|いるカ|はいる", 120)]
    [InlineData("に火火火火火火火火火火", "に火火|火火火|火火火|火火")]
    [InlineData("地面から白い紙がめくれあがった。自分のかたちを忘れて、ふらふらとさまよっている。", "地面から白い紙がめくれあがった。|自分のかたちを忘れて、|ふらふらとさまよっている。", 200, 22)]
    [InlineData("A. Bc de", "A. |Bc de")]
    [InlineData("a. bc de", "a. bc |de")]
    public void LinesEndWhereJapaneseAndLatinAllow(string text, string lines, float height = 200, int width = 3)
    {
        var layout = new TextLayout { Text = text };
        // Screens have boxes of round sizes, while a letter may be a hair narrower than its size.
        layout.Arrange(new Vector2(MathF.Round(WidthOf("あ"), 1) * width, height));

        // Line ends and trailing spaces count as pieces of the line that they end, so "あ\n\nいうえお"
        // gives "あ\n", "\n" and then the rest.
        Assert.Equal(lines, string.Join('|', layout.Lines.ToArray().Select(line => Shown(layout, line))));
    }

    [Theory]
    [InlineData("<b>a</b><size=70%>b</size><size=150%>c</size>", "abc")]
    [InlineData("<color=#ff0000>a</color><color=#ff000080>b</color>", "ab")]
    [InlineData("<i>a</i> <color=#12>b <size=30> <sprite=x> 1<2>1 <", "<i>a</i> <color=#12>b <size=30> <sprite=x> 1<2>1 <")]
    [InlineData("<sprite=0>12<sprite=5>", "12")]
    public void KnownTagsAreObeyedAndAllElseShowsAsItStands(string text, string shown)
    {
        // Without wrapping the whole text stays in Lines[0], even though the box given to Arrange
        // has no size.
        var layout = new TextLayout { Text = text, HasMarkup = true, Wraps = false };
        layout.Arrange(default);
        Assert.Equal(shown, Shown(layout, layout.Lines[0]));

        // Markup is still on here, so the escaped text has to come out with its tags readable,
        // sprites included.
        layout.Text = Label.Escape(text);
        layout.Invalidate();
        layout.Arrange(default);
        Assert.Equal(text, Shown(layout, layout.Lines[0]));

        (layout.Text, layout.HasMarkup) = (text, false);
        layout.Invalidate();
        layout.Arrange(default);
        Assert.Equal(text, Shown(layout, layout.Lines[0]));
    }

    /// <summary>Machines without a font for emoji leave them out.</summary>
    [Fact]
    public void AnEmojiIsNoQuestionAndOnePictureWithItsSkinTone()
    {
        // Widths are compared in place of pictures: a question mark drawn for the emoji would give
        // equal widths, and a skin tone drawn on its own would make the second text wider.
        Assert.NotEqual(WidthOf("?"), WidthOf("🎉"));
        Assert.Equal(WidthOf("👍"), WidthOf("👍🏽"));
    }

    [Fact]
    public void ATextFitsABoxOfTheSizeThatItAskedFor()
    {
        foreach (var text in new[] { "フォント", "The quick brown fox", "九重の塔 and 12\nlines" })
        {
            // Broken sizes such as 9.3 and 13 bring out rounding: a box that is a hair too small
            // would already shrink or cut the text.
            for (var size = 9.3f; size < 60; size += 3.7f)
            {
                var layout = new TextLayout { Text = text, Size = size, Ellipsis = true, SmallestSize = 1 };
                var (width, height) = (layout.PreferredWidth, layout.HeightAt(layout.PreferredWidth));
                layout.Arrange(new Vector2(width, height));
                Assert.Equal(size, layout.FittedSize);
                Assert.All(layout.Lines.ToArray(), line => Assert.False(line.IsCut));

                // At half the width the text must shrink by at least 0.1, but not below
                // SmallestSize. Line.Width is for a size of 1, hence the multiplication by
                // FittedSize.
                layout.Arrange(new Vector2(width / 2, height));
                Assert.InRange(layout.FittedSize, 1, size - 0.1f);
                Assert.All(layout.Lines.ToArray(), line => Assert.InRange(line.Width * layout.FittedSize, 0, width / 2 + 0.1f));
            }
        }
    }

    [Fact]
    public void ATextThatIsTooLongEndsInDotsInsideItsBox()
    {
        // Two lines of four characters fit. The second shows three, since the dots need room as
        // well; they come after CutAt and so are missing from what Shown returns.
        var box = new Vector2(WidthOf("あ") * 4, 60);
        var layout = new TextLayout { Text = "一二三四五六七八九十", Ellipsis = true };
        layout.Arrange(box);
        Assert.Equal(["一二三四", "五六七"], layout.Lines.ToArray().Select(line => Shown(layout, line)));
        Assert.True(layout.Lines[1].IsCut);
        Assert.InRange(layout.Lines[1].Width * layout.FittedSize, 0, box.X + 0.1f);
    }

    [Fact]
    public void ThePointOfACaretLeadsBackToItsIndex()
    {
        var layout = new TextLayout { Text = "ab 𠮷あいうえお\n\nかき c", Alignment = TextAlignment.Center };
        layout.Arrange(new Vector2(WidthOf("あ") * 4, 200));
        // Makes sure that the carets below are spread over several lines, the empty one included.
        Assert.True(layout.Lines.Length > 3);
        for (var index = 0; index <= layout.Text.Length; index++)
        {
            // 𠮷 takes two chars, and no caret stands between them, so the index of its second half
            // is left out.
            if (index < layout.Text.Length && char.IsLowSurrogate(layout.Text[index]))
                continue;
            Assert.Equal(index, layout.IndexAt(layout.CaretAt(index).Center));
        }
    }

    private static float WidthOf(string text) => new TextLayout { Text = text }.PreferredWidth;

    /// <summary>
    /// Sprites have no character to show and are skipped. A piece holds a whole code point, which
    /// may become two chars.
    /// </summary>
    private static string Shown(TextLayout layout, TextLine line) =>
        string.Concat(layout.Pieces[line.First..line.CutAt].ToArray().Where(piece => piece.Sprite is null).Select(piece => char.ConvertFromUtf32(piece.Character)));
}
