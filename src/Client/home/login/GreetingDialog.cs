using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>What greets the player at home. Once its button is shown, a touch or the back key fades it away; then it answers.</summary>
public abstract class GreetingDialog : ScreenBase
{
    [Fill]
    protected ButtonBase TouchButton { get; private set; }

    public override void Android_OnEnterBackButton()
    {
        if (TouchButton.ActiveSelf)
            Leave();
    }

    public override void OnEnterKey() => Android_OnEnterBackButton();

    protected override void OnStarted() => TouchButton.SetClickCallback(Leave);

    private void Leave()
    {
        TouchButton.SetActive(false);
        FadeOutDialog(() => CloseScreen(() => screenCallback?.Invoke(new DialogResultData(DialogResult.None))));
    }
}
