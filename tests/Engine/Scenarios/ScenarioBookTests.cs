/*
 * Checks what a ScenarioBook makes of scenario text: the mistakes it returns with their line
 * numbers, and the commands it files under a key such as "*One*Morning". The tests put their own
 * lines behind one shared opening, read the whole and look at the result.
 */
using Xunit;

namespace Engine.Tests;

public class ScenarioBookTests
{
    private const string Opening = "@languages ja en\n@role hero heard | 勇者 | Hero\n@sheet One\n* Morning\n";

    [Theory]
    [InlineData("hero | やあ", "one text for each language")]
    [InlineData("hero | やあ | ", "one text for each language")]
    [InlineData("villain | やあ | Hello", "no role \"villain\"")]
    [InlineData("@show hero 7", "none of left, center, right")]
    [InlineData("@dance", "neither a command nor a page")]
    [InlineData("* Morning", "*One*Morning already")]
    public void AMistakeIsToldWithItsLine(string line, string told)
    {
        var (number, message) = Assert.Single(new ScenarioBook().Read(Opening + line));
        Assert.Equal(5, number);
        Assert.Contains(told, message);
    }

    [Fact]
    public void ALaterTextUsesTheRolesOfAnEarlierOneAndNamesItsFiles()
    {
        var book = new ScenarioBook();
        book.Read(Opening);
        // Languages and the role hero come from the first text. Music that is turned off and words
        // without a role have no file, hence the two nulls.
        Assert.Empty(book.Read("@sheet Two\n* Night\n@background field\n@sound bell\n@music off\nhero | やあ | Hello\n| 夜だ | It is night"));
        Assert.Equal(["Texture/Background/field", "Sound/Effect/bell", null, "Texture/Character/hero", null], book.Scenarios["*Two*Night"].Select(command => command.File?.FileName));
    }

    [Theory]
    [InlineData("やあ", "says1a")]
    [InlineData("<color=#f0c462>やあ</color>！　夜だ。", "says1a")]
    [InlineData("夜だ！」", "calls1a")]
    [InlineData("もうじき夜になるのではないか？", "asks2a")]
    public void SomebodyWhoIsHeardSpeaksAsTheirWordsEnd(string words, string line)
    {
        // The last mark decides, past markup and a closing bracket: 。 or none says, ！ calls, ？
        // asks. In the second case the ！ stands inside, so it counts for nothing.
        var book = new ScenarioBook();
        Assert.Empty(book.Read($"{Opening}hero | {words} | Hello"));
        Assert.Equal(["Texture/Character/hero", $"Sound/Voice/hero_{line}"], book.Scenarios["*One*Morning"].Single().Files.Select(file => file.FileName));
    }

    [Fact]
    public void NobodySpeaksTwoPagesInTheSameWay()
    {
        var book = new ScenarioBook();
        Assert.Empty(book.Read($"{Opening}hero | やあ。 | Hello\nhero | さて？ | Well\n* Noon\nhero | では。 | Bye\nhero | ほら。 | See"));
        // The letter moves on with each page, whatever the kind and across the change of scene,
        // and after c begins again at a.
        Assert.Equal(["says1a", "asks1b", "says1c", "says1a"], book.Scenarios.Values.SelectMany(pages => pages).Select(page => page.Files.Last().FileName.Split('_')[1]));
    }
}
