/*
 * Tests the confirm and error dialogs as the front dialog manager of a UIManager shows them. The
 * callbacks write into answers and the log is captured in log, so a test opens a dialog, lets time
 * pass, answers it and compares what was heard.
 */
using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class DialogTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly LogLines log = new();
    private readonly List<string> answers = [];
    private readonly ScreenManager front;

    public DialogTests()
    {
        new SceneObject("GameEngine").AddComponent<GameEngine>();
        new SceneObject("Camera").AddComponent<Camera>();
        front = game.Make("UIManager").GetComponent<UIManager>()!.FrontDialogManager!;
        game.Run();
    }

    public void Dispose()
    {
        // The manager is set through a static call and would outlive the test, so it is taken back
        // before the game that owns it is disposed.
        ErrorDialog.Initialize(null, "");
        log.Dispose();
        game.Dispose();
    }

    /// <summary>
    /// An empty button name stands for the back key. It closes the dialog without calling anyone,
    /// not even the cancel callback.
    /// </summary>
    [Theory]
    [InlineData("YesButton", "yes")]
    [InlineData("NoButton", "no")]
    [InlineData("", "")]
    public void AnAnswerCallsWhomItConcerns(string button, string expected)
    {
        ConfirmDialog.ShowDialog("Title", "Words", null, () => answers.Add("yes"), null, () => answers.Add("no"), () => answers.Add("cancel"));
        game.Run(1);
        if (button.Length > 0)
            front.ActiveScreen!.SceneObject.Find(button)!.GetComponent<Button>()!.Clicked.Raise();
        else
            game.Press(Key.Escape);
        Assert.Equal((expected, null), (string.Join(' ', answers), front.ActiveScreen));
    }

    [Fact]
    public void ErrorsNeedSomethingToShowThemOn()
    {
        // Without a manager the text goes to the log, followed by a line saying that the dialog
        // cannot be shown, and the callback is not called.
        ErrorDialog.ShowDialog("Title", "Words", () => answers.Add("called"));
        Assert.Equal("[ERROR]: Title:  Words\n[ErrorUtil]: ScreenManagerが設定されていないので、エラーダイアログを表示出来ません", log.Take());
        ErrorDialog.Initialize(front, "OkDialog");
        ErrorDialog.ShowDialogFormat(() => answers.Add("called"), "Title", "{0} left", 3);
        game.Run(1);
        Assert.Equal("3 left", front.ActiveScreen!.SceneObject.Find("MainText")!.GetComponent<Label>()!.Text);
        // Neither the dialog that was not shown nor the one still open has called back.
        Assert.Empty(answers);
    }
}
