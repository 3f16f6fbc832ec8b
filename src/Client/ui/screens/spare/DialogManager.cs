using Brannock.ScreenManagement;
using Engine;

namespace Brannock.Dialog;

/// <summary>A screen that shows a dialog of its own template, and opens others over everything.</summary>
public class DialogManager : ScreenBase
{
    [Fill]
    private SceneObject dialog;

    public void Create(SceneObject template)
    {
        var made = template.Copy(SceneObject);
        if (made.Find("Panel")?.GetComponent<Picture>() is { } panel)
            panel.Color = new Color(0, 0, 0, 0);
        if (made.Find("Panel/LayoutGroup/Text")?.GetComponent<Label>() is { } text)
            text.Text = "できたあああ";
    }

    /// <summary>Opens a dialog on the manager for that of the topmost one.</summary>
    public void onclici(ScreenManager? screenManager, string name)
    {
        if (ScreenManager.RootParentScreenManager()?.DialogScreenManager is not { } dialogs)
            return;
        dialogs.ChangeScreen(name, ScreenOption.OnScreen);
        dialogs.SceneObject.MoveToFront();
    }

    protected override void OnStarted() => Create(dialog);
}
