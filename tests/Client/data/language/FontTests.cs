/*
 * Checks how FontManager finds the font that belongs to an outline's name, and how a localized
 * term gives a label its font and text style. The constructor serves a made font bundle and waits
 * until the manager is initialized, since both tests need its fonts.
 */
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class FontTests : IDisposable
{
    private readonly StartedGame game = new(new MadeBundle("rtx_fonts", "")
    {
        File = GameTemplates.ToBundle(["Gothic Outlined"], bundle =>
        {
            bundle.AddFont("Round", "Round");
            bundle.AddFont("Round-Bold", "Round");
        }),
    });

    public FontTests()
    {
        var request = game.Make("FontManager").GetComponent<FontManager>()!.Initialize();
        game.Stage.Await(() => request.IsDone);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The longest font name that the text begins with wins, so "Round-Bold (Outlined)" is not
    /// Round. A separator must follow the name: "Round-Thin Wide Outlined" falls back to Round, but
    /// "RoundOutlined" finds nothing.
    /// </summary>
    [Theory]
    [InlineData("Round-Bold (Outlined)", "Round-Bold")]
    [InlineData("Round-Bold", "Round-Bold")]
    [InlineData("Round-Thin Wide Outlined", "Round")]
    [InlineData("Round ] ", "Round")]
    [InlineData("RoundOutlined", null)]
    [InlineData(" Round", null)]
    [InlineData("R", null)]
    [InlineData("", null)]
    public void TheNameOfAnOutlineBeginsWithItsFont(string outline, string? font) => Assert.Equal(font, FontManager.MaterialNameToFont(outline)?.Name);

    [Fact]
    public void ATermGivesATextItsFont()
    {
        var source = new TextSource("Fonts");
        source.Import("Font", "key,ja\nround,Round\nlined,Gothic Outlined\nnone,Nothing", true);
        Localization.AddSource(source);
        // The Gothic font is in this bundle, apart from the outline that refers to it.
        Bundle.FromMemory("shipped", MakeGothic());

        Assert.Equal(("Round", null), Show("round"));
        // The term names an outline, and the label must get both that style and its font.
        Assert.Equal(("Gothic", "Gothic Outlined"), Show("lined"));
        Assert.Equal((null, null), Show("none"));
        Assert.Equal("Round", Localization.FindAsset<FontAsset>("Font/round")!.Name);
    }

    private static byte[] MakeGothic()
    {
        var bundle = new BundleWriter();
        bundle.AddFont("Gothic", "Gothic");
        return bundle.ToArray();
    }

    private static (string? Font, string? Outline) Show(string term)
    {
        var template = SceneObject.CreateTemplate("Text");
        template.AddComponent<Label>();
        // Set on the template, so the copy has its term from the start.
        template.AddComponent<TermFontLocalizer>().FontTerm = $"Font/{term}";
        var label = template.Copy().GetComponent<Label>()!;
        return (label.Font?.Name, label.TextStyle?.Name);
    }
}
