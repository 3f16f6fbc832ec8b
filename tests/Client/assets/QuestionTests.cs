/*
 * Checks that the question before a download shows a readable size and passes on exactly one
 * answer, whether it comes from a button or from Escape, which counts as no.
 */
using Brannock.AssetBundles.Update;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class QuestionTests
{
    [Fact]
    public void ThePlayerIsAskedWithTheSizeAndAnswersOnce()
    {
        using var game = new OnlineGame();
        var host = new AssetBundleUpdateCallbackHandler(new LoadingProgress(), null);
        var answers = new List<bool>();
        // Sizes are in steps of 1024: 1536 / 1024 is 1.5 KB, and 5 << 20 is 5242880 bytes, or 5
        // MB.
        foreach (var (size, words, answer, isWanted) in new (long, string, Action, bool)[]
        {
            (1536, "1.5 KB", () => game.Tap("YesButton"), true),
            (0, "0 B", () => game.Tap("NoButton"), false),
            (5 << 20, "5 MB", () => game.Press(Key.Escape), false),
        })
        {
            answers.Clear();
            host.OnBeforeDownload(new UpdateStatusController(size, answers.Add, null));
            game.Stage.Pass(2);
            Assert.Equal(["YesNoDialog"], game.Dialogs);
            Assert.Contains(words, game.Words);
            answer();
            game.Stage.Pass(2);
            Assert.Equal((1, isWanted, 0), (answers.Count, answers[0], game.Dialogs.Count()));
        }
    }
}
