using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>What greets the player at home. Once its button is shown, a touch or the back key fades it away; then it answers.</summary>
public abstract class GreetingDialog : ScreenBase
{
    private bool isLeaving;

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
        if (isLeaving)
            return;
        isLeaving = true;
        FadeOutDialog(() => CloseScreen(() => screenCallback?.Invoke(new DialogResultData(DialogResult.None))));
    }
}
