/*
 * Feeds texts to BadWordFilterManager and checks what it masks, which names it reserves, which
 * letters it lets in and which separators it strips. Masking and names use a filter made from its
 * template on a stage; the letter check and the trimming are static.
 */
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class BadWordTests : IDisposable
{
    /// <summary>
    /// Fields are initialised from top to bottom, so the stage exists before the filter is made on
    /// it.
    /// </summary>
    private readonly SteppedStage stage = new();
    private readonly BadWordFilterManager filter = new GameTemplates().Make("BadWordFilterManager").GetComponent<BadWordFilterManager>()!;

    public BadWordTests()
    {
        Stage.Current.Frame();
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// One asterisk stands for each masked character, separators included, so "s.h-i.t" gives
    /// seven. A word inside a longer one stays, as in "Scunthorpe" or "馬鹿力". "5*５" comes back as
    /// "5*5" and, being changed, counts as bad.
    /// </summary>
    [Theory]
    [InlineData("夜明けの騎士", "夜明けの騎士")]
    [InlineData("Ａｂｃ　１２", "Ａｂｃ　１２")]
    [InlineData("", "")]
    [InlineData("馬鹿", "**")]
    [InlineData("馬鹿力", "馬鹿力")]
    [InlineData("You Bitch!", "You *****!")]
    [InlineData("ｓｈｉｔ　happens", "**** happens")]
    [InlineData("s.h-i.t", "*******")]
    [InlineData("Scunthorpe, Dickens, cockpit, as sir", "Scunthorpe, Dickens, cockpit, as sir")]
    [InlineData("shitだよ", "****だよ")]
    [InlineData("お前シネヨ", "お前***")]
    [InlineData("見て free-cards.example.com だよ", "見て ********************** だよ")]
    [InlineData("v1.2 is out. Nice!!", "v1.2 is out. Nice!!")]
    [InlineData("5*５", "5*5")]
    [InlineData("Who're you? It's hit and miss!", "Who're you? It's hit and miss!")]
    [InlineData("死　ね", "***")]
    public void OnlyWhatIsBadTurnsIntoAsterisks(string text, string cleared)
    {
        Assert.Equal((cleared, cleared != text), (filter.Clearing(text), filter.Check(text)));
        // Operands are evaluated from left to right: the expected pair still sees the old text,
        // then the call changes it through ref, and only then is the last text read.
        Assert.Equal((cleared != text, cleared), (filter.CheckAndClearing(ref text), text));
    }

    /// <summary>
    /// The whole name has to match, with its case: "GM" is taken, "gm" and "運営さん" are free.
    /// </summary>
    [Theory]
    [InlineData("運営", true)]
    [InlineData("運営さん", false)]
    [InlineData("GM", true)]
    [InlineData("gm", false)]
    [InlineData("", false)]
    public void SomeNamesBelongToTheGame(string name, bool isTaken) => Assert.Equal(isTaken, filter.IgnoreNameCheck(name));

    /// <summary>
    /// A line feed passes only where several lines are allowed, a carriage return in neither case.
    /// Full-width capitals and digits pass, but the full-width small "ａ" does not.
    /// </summary>
    [Theory]
    [InlineData("", true, true)]
    [InlineData("竜の Aria_3 ー？…～", true, true)]
    [InlineData("ＡＢ９", true, true)]
    [InlineData("ａ", false, false)]
    [InlineData("😀", false, false)]
    [InlineData("<b>", false, false)]
    [InlineData("a\n", false, true)]
    [InlineData("a\r", false, false)]
    public void EveryoneCanReadTheAllowedLetters(string text, bool inOneLine, bool inSeveral) =>
        Assert.Equal((inOneLine, inSeveral), (BadWordFilterManager.ValidateInput(text, false), BadWordFilterManager.ValidateInput(text, true)));

    [Fact]
    public void SeparatorsGoEverywhere() => Assert.Equal("死ねabc*", BadWordFilterManager.SimbolTrim("・死.ね　a_b-c*！～"));
}
