using Brannock.ScreenManagement;
using Engine;

/// <summary>Asks the player something. One of its buttons can be pressed, once.</summary>
public sealed class YesNoDialog : KeyedDialog
{
    private bool staysAfterYes;
    private bool staysAfterNo;
    private bool staysAfterClose;

    [Fill]
    public OpacityGroup Buttons { get; set; }

    public override void StartLoading(ScreenData screenData)
    {
        base.StartLoading(screenData);
        staysAfterYes = screenData.GetValue<bool>("is_yes_destroy");
        staysAfterNo = screenData.GetValue<bool>("is_no_destroy");
        staysAfterClose = screenData.GetValue<bool>("is_close_destroy");
    }

    public override void Android_OnEnterBackButton()
    {
        if (canClose)
            AnswerOnce("Close", true);
        base.Android_OnEnterBackButton();
    }

    public void OnClickYes() => AnswerOnce("Yes", staysAfterYes);

    public void OnClickNo() => AnswerOnce("No", staysAfterNo);

    public void OnClickClose() => AnswerOnce("Close", staysAfterClose);

    private void AnswerOnce(string result, bool stays)
    {
        Buttons.ControlsEnabled = false;
        Answer(result, stays);
    }
}
