using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Explains a screen in a few pages. Each page is a button that leads to the next; after the last it answers and closes.</summary>
public sealed class SimpleTutorialScreen : ScreenBase
{
    [Fill]
    public List<ButtonBase> TutorialButtons = [];

    private List<ButtonBase> buttons = [];

    /// <summary>The page that comes next.</summary>
    private int index;

    /// <summary>Opens a tutorial over everything else.</summary>
    public static void Show(string name, Action<ScreenResultBase>? closed = null) =>
        UIManager.Instance?.FrontDialogManager?.DisplayDialog(name, null, ScreenOption.OnScreen, closed);

    /// <summary>Opens a tutorial at the player's first visit.</summary>
    /// <param name="name">The name of its template.</param>
    /// <param name="isSeen">What the player's settings say.</param>
    /// <param name="markSeen">Changes them once it is closed; then they are saved.</param>
    public static void ShowOnce(string name, bool isSeen, Action<ScreenResultBase> markSeen)
    {
        if (isSeen || GameDatabase.IsExamination)
            return;
        Show(name, result =>
        {
            markSeen(result);
            GameDatabase.UpdatePlayer();
        });
    }

    public override void StartLoading(ScreenData screenData)
    {
        buttons = TutorialButtons.ConvertAll(page => (ButtonBase)page.CopyObject(page.SceneObject.Parent));
        buttons.ForEach(page => page.SetClickCallback(ShowNext));
        ShowNext();
        FinishLoading();
    }

    public override void Android_OnEnterBackButton()
    {
        if (canClose)
            Close();
    }

    private void ShowNext()
    {
        for (var i = 0; i < buttons.Count; i++)
            buttons[i].Show(i == index);
        if (index++ == buttons.Count)
            Close();
    }

    private void Close()
    {
        screenCallback?.Invoke(new DialogResultData(DialogResult.None));
        CloseScreen();
    }
}
