/*
 * Pulses the start text until the button is tapped, then sends a state change event that asks for
 * the menu state with its home screen.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Const;
using Game.Events;
using Game.States;

namespace Game.Screens;

/// <summary>A start that leads straight to the menu.</summary>
public sealed class StartScreen : ScreenBase
{
    [Fill]
    private Label StartText;

    [Fill]
    private Button TapToStartButton;

    protected override void OnStarted()
    {
        var color = StartText.Color;
        // Halves alpha along with the colours, so white (1, 1, 1, 1) starts at 0.5 throughout and
        // swings between that and full white.
        StartText.Color = new Color(color.R * 0.5f, color.G * 0.5f, color.B * 0.5f, color.A * 0.5f);
        StartText.ColorTo(Color.White, 2).Eased(Ease.QuadInOut).BackAndForth();
        TapToStartButton.Clicked.Add(OnTapToStartClicked);
    }

    private void OnTapToStartClicked() =>
        GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(StateConst.MENU_STATE, new MenuStateData(ScreenConst.HOME)));
}
