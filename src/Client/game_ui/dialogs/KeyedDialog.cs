using Brannock.ScreenManagement;
using Engine;

/// <summary>A dialog that reads plain texts and answers with a word.</summary>
public abstract class KeyedDialog : ScreenBase
{
    [Fill]
    public Label? TitleText { get; set; }

    [Fill]
    public Label? MainText { get; set; }

    [Fill]
    public SceneObject? CloseButton { get; set; }

    public override void StartLoading(ScreenData screenData)
    {
        Show(TitleText, "title_text");
        Show(MainText, "main_text");
        CloseButton?.SetActive(screenData.GetValue<bool>("is_active_close_button"));
        base.StartLoading(screenData);

        void Show(Label? label, string key)
        {
            if (label is not null && screenData.GetValue<string>(key) is { } text)
                label.Text = text;
        }
    }

    /// <summary>Reports the answer; then the dialog closes and says that too, unless it is to stay.</summary>
    protected void Answer(string result, bool stays = false)
    {
        screenCallback?.Invoke(new ScreenResultData(result, null));
        if (stays)
            return;
        CloseScreen();
        screenCallback?.Invoke(new ScreenResultData("Destroy", null));
    }
}
