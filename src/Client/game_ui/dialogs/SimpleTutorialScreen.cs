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
