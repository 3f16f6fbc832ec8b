/*
 * Follows a change of name through two dialogs: the one where it is typed and the one where it is
 * paid for. Open shows a dialog on the UIManager's front manager with its values and collects each
 * result in the list of answers. The tests then read that list, the Yes button and whichever
 * dialog is in front.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Xunit;

namespace Client.Tests;

/// <summary>A player's new name, from the keys to what they can still pay.</summary>
public sealed class NameDialogTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly ScreenManager front;
    private readonly List<ScreenResultBase> answers = [];

    public NameDialogTests()
    {
        new SceneObject("GameEngine").AddComponent<GameEngine>();
        front = game.Make("UIManager").GetComponent<UIManager>()!.FrontDialogManager!;
        foreach (var name in (string[])["UserNameEditDialog", "UserNameEditConfirmDialog"])
            front.AddExternalScreenTemplate(new GameTemplates().Get<SceneObject>(name));
        game.Run();
    }

    /// <summary>
    /// Looked up anew at each use, because the dialog in front changes during a test.
    /// </summary>
    private ButtonBase Yes => front.ActiveScreen!.SceneObject.Find("YesButton")!.GetComponent<ButtonBase>()!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("abc", "accepted")]
    [InlineData("ＡＢ１ひカ漢ー.", "accepted")]
    [InlineData("ａｂｃ", "refused")]
    [InlineData("abc!", "refused")]
    [InlineData("abc\n", "refused")]
    [InlineData("🐉", "refused")]
    [InlineData("Mika", "off")]
    [InlineData("123456789", "off")]
    [InlineData("", "off")]
    [InlineData("   ", "off")]
    public void OnlyFittingNamesAreTaken(string name, string expected)
    {
        Open("UserNameEditDialog", ("username", "Mika"));
        Assert.False(Yes.IsInteractable);
        var input = front.ActiveScreen!.SceneObject.Find("UserNameText")!.GetComponent<InputField>()!;
        input.Focus();
        input.Text = name;
        input.Finish();
        if (Yes.IsInteractable)
            Yes.DoClick();
        // "changed" is in no row; it would show that a name was taken but altered on the way.
        var outcome = answers is [UserNameEditResultData answer] ? answer.Name == name ? "accepted" : "changed" : front.ActiveScreen?.Name == "OkDialog" ? "refused" : "off";
        // An accepted name closes the dialog, and the other outcomes leave one in front.
        Assert.Equal((expected, expected != "accepted"), (outcome, front.ActiveScreen is not null));
    }

    [Fact]
    public void TheDialogIsReadyToTypeInAlsoAfterARefusal()
    {
        Open("UserNameEditDialog", ("username", "Mika"));
        // Nothing is clicked first, so the field must have the focus by itself.
        game.Play("type Leo! | key Enter | wait 0.5");
        Assert.Equal("OkDialog", front.ActiveScreen!.Name);
        // Enter closes the refusal, and typing goes on at once. The answer is "Leo" and not
        // "Leo!Leo", so the new text replaces the refused one.
        game.Play("key Enter | type Leo | key Enter");
        Assert.Equal("Leo", Assert.IsType<UserNameEditResultData>(Assert.Single(answers)).Name);
    }

    [Theory]
    [InlineData(100, 50, true)]
    [InlineData(100, 49, false)]
    public void ANameHasToBePaid(int free, int paid, bool isAffordable)
    {
        GameDatabase.Player.SetCrystal(free, paid);
        Open("UserNameEditConfirmDialog", ("username", "Mika"), ("new_username", "<b>Aria"));
        var dialog = front.ActiveScreen!.SceneObject;
        Assert.Equal(isAffordable, Yes.IsInteractable);
        // The price is 150, free and paid crystals together: 100 + 50 leaves 0, while 100 + 49 is
        // one short and keeps Yes off.
        Assert.Equal(isAffordable, dialog.Find("NewCrystalText")!.GetComponent<Label>()!.Text.StartsWith('0'));
        Assert.False(dialog.Find("NewUserNameText")!.GetComponent<Label>()!.HasMarkup);
    }

    private void Open(string dialog, params (string Key, string Value)[] values)
    {
        var data = new ScreenData();
        foreach (var (key, value) in values)
            data.SetValue(key, value);
        front.DisplayDialog(dialog, data, ScreenOption.OnScreen, answers.Add);
        // Gives the dialog time to open before a test looks at it.
        game.Run(0.5);
    }
}
