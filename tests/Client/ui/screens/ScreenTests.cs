/*
 * Tests how a ScreenManager changes screens, stacks dialogs, handles the back key and works with
 * transitions and slow loading. The constructor starts the engine and a canvas that opens
 * FirstScreen. The tests steer TestScreen through ScreenData and let time pass with Run. Whether a
 * screen is really usable is judged by Takes, which clicks its button and looks for the note this
 * leaves.
 */
using Brannock.ScreenManagement;
using Brannock.Transitions;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class ScreenTests : IDisposable
{
    private const string Pixel = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";

    private readonly GameScreen game = new();
    private readonly ScreenManager main;

    public ScreenTests()
    {
        // Errors in the templates are reported first, with their text, since each later step
        // depends on the templates.
        Assert.Equal("", string.Join('\n', GameTemplates.Errors));
        game.Make("TestEngine").GetComponent<GameEngine>()!.Initialize();
        main = game.Make("TestCanvas").GetComponent<ScreenManager>()!;
        game.Run(0.1);
    }

    private TestScreen Active => (TestScreen)main.ActiveScreen!;

    private TestScreen? Dialog => (TestScreen?)main.DialogScreenManager!.ActiveScreen;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AScreenThatComesBackTakesClicksAgain()
    {
        var first = Active;
        Assert.True(main.ChangeScreen("SecondScreen", ScreenOption.KeepOldScreen));
        game.Run();
        // KeepOldScreen switches the old screen off but keeps the object, which is why the same
        // one comes back below.
        Assert.Equal(("SecondScreen", false), (Active.Name, first.SceneObject.ActiveSelf));
        Assert.True(main.ChangeScreen("FirstScreen", ScreenOption.None));
        game.Run();
        Assert.Same(first, Active);
        Assert.True(Takes(first));
    }

    [Fact]
    public void A_list_follows_others_while_it_is_in_front_and_moves_no_row_under_the_pointer()
    {
        var asked = 0;
        var (button, input) = (Active.Button, Stage.Current.Service<InputQueue>());
        var live = new LiveList(button.GetComponent<Button>()!, () => asked++);
        game.Run(11);
        // Eleven seconds bring two questions. The next two stretches of eleven seconds bring none,
        // first because a dialog lies in front and then because the pointer is held down on the
        // button.
        Assert.Equal(2, asked);

        main.DisplayDialog("PlainDialog", null, ScreenOption.OnScreen);
        game.Run(11);
        game.Press(Key.Escape);
        input.Post(new InputEvent(InputKind.PointerDown, GameScreen.PixelOf(button)));
        game.Run(11);
        Assert.Equal(2, asked);

        // With the pointer down, rows that remain keep their order and new ones follow. From abc
        // to deca, b goes, a and c stay, and d and e are added, which gives acde. Once the pointer
        // is up, the new order deca is taken as it is.
        Assert.Equal("acde", string.Concat(live.Arrange("abc", "deca", row => row)));
        input.Post(new InputEvent(InputKind.PointerUp));
        game.Run(6);
        Assert.Equal((3, "deca"), (asked, string.Concat(live.Arrange("abc", "deca", row => row))));
    }

    [Fact]
    public void EachPressOfTheBackKeyClosesOneDialog()
    {
        var first = Active;
        main.DisplayDialog("PlainDialog", null, ScreenOption.OnScreen);
        main.DisplayDialog("OtherDialog", null, ScreenOption.OnScreen);
        game.Run(1);
        // The dialog opened last is in front, and the screen beneath takes no clicks while a
        // dialog is open.
        Assert.Equal(("OtherDialog", false), (Dialog!.Name, Takes(first)));
        game.Press(Key.Escape);
        Assert.Equal(("PlainDialog", true), (Dialog!.Name, Takes(Dialog)));
        game.Press(Key.Escape);
        Assert.Equal((null, true), (Dialog, Takes(first)));
    }

    [Fact]
    public void APressOfTheBackKeyStaysInFrontAndDoesNothingWhileInputIsOff()
    {
        new SceneObject("Camera").AddComponent<Camera>();
        var front = game.Make("UIManager").GetComponent<UIManager>()!.FrontDialogManager!;
        game.Run();
        main.DisplayDialog("PlainDialog", null, ScreenOption.OnScreen);
        front.DisplayDialog("OkDialog", null, ScreenOption.OnScreen);
        game.Run(1);
        game.Press(Key.Escape);
        // One press closes the dialog of the front manager and leaves the one in the main canvas
        // open, although both were showing.
        Assert.Equal((null, "PlainDialog"), (front.ActiveScreen, Dialog?.Name));

        // What the player waits for must not come to a closed dialog.
        var held = UIManager.ShowScreenMask("call");
        game.Press(Key.Escape);
        Assert.Equal("PlainDialog", Dialog?.Name);
        UIManager.HideScreenMask(held);
        // Locking the event system stops the back key just as the mask did. After the unlock the
        // same key closes the dialog.
        UIManager.Instance!.LockEventSystem();
        game.Press(Key.Escape);
        Assert.Equal("PlainDialog", Dialog?.Name);
        UIManager.Instance.UnlockEventSystem();
        game.Press(Key.Escape);
        Assert.Null(Dialog);
    }

    [Fact]
    public void DialogsOfOneKindLieOverEachOther()
    {
        foreach (var name in new[] { "PlainDialog", "PlainDialog", "OtherDialog" })
            main.DisplayDialog(name, null, ScreenOption.OnScreen);
        game.Run(1);
        // Children further back in the list lie in front, so the reversed list is the order of
        // closing. It is copied because each press changes the children.
        var shown = main.DialogScreenManager!.SceneObject.Children.Reverse().ToList();
        foreach (var dialog in shown)
        {
            Assert.Same(dialog, Dialog!.SceneObject);
            game.Press(Key.Escape);
        }

        Assert.Equal((3, null), (shown.Count, Dialog));
    }

    /// <summary>
    /// The reason is the name of a value that TestScreen reads while it starts loading: "is empty"
    /// makes it close itself and "fails" makes it throw. In both cases the old screen must stay
    /// active and take clicks again, with or without a transition.
    /// </summary>
    [Theory]
    [InlineData(ScreenOption.None, "is empty")]
    [InlineData(ScreenOption.OnScreen, "is empty")]
    [InlineData(ScreenOption.UseTransition, "is empty")]
    [InlineData(ScreenOption.None, "fails")]
    [InlineData(ScreenOption.UseTransition, "fails")]
    public void AScreenWithNothingToShowLeavesTheOldOneInUse(ScreenOption options, string reason)
    {
        var first = Active;
        var data = new ScreenData();
        data.SetValue(reason, true);
        main.ChangeScreen("SecondScreen", data, options);
        game.Run(1);
        Assert.Same(first, Active);
        Assert.True(Takes(first));
    }

    [Fact]
    public void ATransitionThatIsRefusedChangesNothing()
    {
        var first = Active;
        // This transition waits for its trigger and so occupies the manager, which makes the
        // change with UseTransition below fail.
        var others = TransitionManager.Instance!.CreateLoadingScreenTransition(new TransitionSettings().WaitForTrigger())!;
        game.Run(1);
        main.ChangeScreen("SecondScreen", ScreenOption.KeepOldScreen);
        // ForceCreateNew must not cost the kept FirstScreen its life when the change is refused.
        // The last lines check that the very same object comes back.
        Assert.False(main.ChangeScreen("FirstScreen", ScreenOption.UseTransition | ScreenOption.ForceCreateNew));
        others.Trigger();
        game.Run(1);
        Assert.True(Takes(Active));
        Assert.True(main.ChangeScreen("FirstScreen", ScreenOption.None));
        Assert.Same(first, Active);
    }

    [Fact]
    public void ScreensChangePlacesBehindTheLoadingScreen()
    {
        var first = Active;
        Assert.True(main.ChangeScreen("SecondScreen", ScreenOption.UseTransition));
        // A second change is refused while the first is still under way.
        Assert.False(main.ChangeScreen("SecondScreen", ScreenOption.None));
        game.Run(0.1);
        // The old screen still exists behind the loading screen but no longer takes clicks. It is
        // removed once the transition is over.
        Assert.Equal((true, false), (first.Exists(), Takes(first)));
        game.Run(2);
        Assert.Equal(("SecondScreen", false, null), (Active.Name, first.Exists(), TransitionManager.Instance!.CurrentTransition));
        // This has to be compared before Takes is called, because that clears the notes.
        Assert.Equal(["initialized", "activated", "entered"], Active.Heard);
        Assert.True(Takes(Active));
    }

    /// <summary>
    /// The dialog is still loading after 1.5 seconds and has its answer after 3. If the picture
    /// arrives, the dialog takes clicks. If the picture is missing or the dialog was closed
    /// meanwhile, the screen beneath does. Of the text in end, only whether it is empty matters.
    /// </summary>
    [Theory]
    [InlineData("delay=2000", false, "arrives")]
    [InlineData("delay=2000", true, "")]
    [InlineData("delay=2000 missing", false, "")]
    public void NothingTakesTouchesWhileADialogLoads(string fault, bool isClosed, string end)
    {
        var server = game.StartServer();
        File.WriteAllBytes(Path.Combine(server.ContentFolder, "pixel.png"), Convert.FromBase64String(Pixel));
        // The fault is tied to the path of the picture and has to be in place before the dialog
        // asks for it.
        Assert.True(server.Game.Faults.TryAdd($"content/pixel.png {fault}", out _));
        var data = new ScreenData();
        data.SetValue("picture", $"{server.Game.Address}content/pixel.png");

        var dialog = main.DisplayDialog<TestScreen>("PlainDialog", data, ScreenOption.OnScreen)!;
        game.Run(1.5);
        Assert.Equal((false, false), (Takes(Active), Takes(dialog)));
        if (isClosed)
            dialog.CloseScreen();
        game.Run(1.5);
        Assert.Equal(end.Length > 0, Dialog is { } shown && Takes(shown));
        Assert.Equal(end.Length == 0, Takes(Active));
    }

    [Fact]
    public void AScreenThatCannotLoadLeadsBackToTheOneBefore()
    {
        var data = new ScreenData();
        data.SetValue("picture", $"{game.StartServer().Game.Address}content/nothing.png");
        // The result only says that the change has begun. The picture does not exist, so loading
        // ends in an error later and FirstScreen is opened again.
        Assert.True(main.ChangeScreen("SecondScreen", data, ScreenOption.None));
        game.Run(2);
        Assert.Equal(("FirstScreen", true), (Active.Name, Takes(Active)));
    }

    /// <summary>
    /// Sends a real click through the game, so the answer is false when something lies in front or
    /// input is locked. The screen's earlier notes are lost by this.
    /// </summary>
    private bool Takes(TestScreen screen)
    {
        screen.Heard.Clear();
        game.Click(screen.Button);
        return screen.Heard.Contains("pressed");
    }
}
