/*
 * Shows the dialogs of a first start in a GameScreen, without a server. The constructor sets up
 * the engine object, a camera and the UIManager, and hands three dialog templates to the front
 * dialog manager. The tests open one by name, tap its buttons and compare the name of the active
 * dialog. Open and Tap each let 0.3 seconds pass, so that a change of dialog can happen before the
 * name is read.
 */
using Brannock.ScreenManagement;
using Engine;
using Xunit;

namespace Client.Tests;

/// <summary>What a new player is asked.</summary>
public sealed class FirstRunTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly ScreenManager front;

    public FirstRunTests()
    {
        new SceneObject("GameEngine").AddComponent<GameEngine>();
        new SceneObject("Camera").AddComponent<Camera>().Transform.Position = new(0, 0, -10);
        front = game.Make("UIManager").GetComponent<UIManager>()!.FrontDialogManager!;
        foreach (var name in (string[])["StartConsentDialog", "StartAgreementDialog", "StartUsernameDialog"])
            front.AddExternalScreenTemplate(game.Templates.Get<SceneObject>(name));
        game.Run();
    }

    private string? Shown => front.ActiveScreen?.Name;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheTermsAreReadBeforeTheyAreAccepted(bool usesBackKey)
    {
        // Accepting does nothing until the terms have been opened and closed; the same button
        // leads on only at the second attempt.
        Open("StartConsentDialog");
        Tap("AcceptButton");
        Assert.Equal("StartConsentDialog", Shown);
        Tap("ViewAgreementButton");
        var terms = front.ActiveScreen!.SceneObject.Find("agreement")!;
        // Sixty lines give the wheel something to scroll.
        terms.GetComponent<Label>()!.Text = string.Join('\n', Enumerable.Range(1, 60));
        game.Play("wait 0.1 | wheel 0 0 -50 | wait 1");
        Assert.True(GameScreen.PixelOf(terms, y: 0).Y > GameScreen.PixelOf(front.ActiveScreen.SceneObject.Find("CloseButton")!, y: 1).Y);
        if (usesBackKey)
            game.Press(Key.Escape);
        else
            Tap("CloseButton");
        game.Run(0.3);
        Tap("AcceptButton");
        Assert.Equal("StartUsernameDialog", Shown);
    }

    /// <summary>
    /// Eight digits pass and nine do not. A name that is too long or empty leaves the dialog open,
    /// while one with a line break brings up a message.
    /// </summary>
    [Theory]
    [InlineData("折り紙ずき", "YesNoDialog")]
    [InlineData("12345678", "YesNoDialog")]
    [InlineData("123456789", "StartUsernameDialog")]
    [InlineData("", "StartUsernameDialog")]
    [InlineData("a\nb", "OkDialog")]
    public void ANameIsConfirmedWhereItFits(string name, string next)
    {
        Open("StartUsernameDialog");
        front.ActiveScreen!.GetComponentBelow<InputField>()!.Text = name;
        Tap("SubmitButton");
        Assert.Equal(next, Shown);
    }

    private void Open(string dialog)
    {
        front.DisplayDialog(dialog, null, ScreenOption.OnScreen);
        game.Run(0.3);
    }

    private void Tap(string button)
    {
        // Searches only the active dialog, so the button must belong to what is on top.
        game.Click(front.ActiveScreen!.SceneObject.Find(button)!);
        game.Run(0.3);
    }
}
