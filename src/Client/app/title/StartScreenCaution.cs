using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;
using Game.Events;

/// <summary>A word before the game begins. It goes by itself, or by a tap once its animation allows it.</summary>
public sealed class StartScreenCaution : ScreenBase
{
    [Fill]
    private bool CanClick;

    [Fill]
    private ButtonBase ScreenButton;

    public override void OnEnterKey() => onScreenClicked();

    public override void Android_OnEnterBackButton() => onScreenClicked();

    public void OnAnimationComplete()
    {
        ScreenManager.CloseScreen(this);
        GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(StateConst.TOP_SCREEN_STATE));
    }

    protected override void OnStarted() => ScreenButton.SetClickCallback(onScreenClicked);

    private void onScreenClicked()
    {
        if (CanClick)
            OnAnimationComplete();
    }
}
