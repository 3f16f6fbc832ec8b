using Engine;

namespace Game.Battle;

/// <summary>
/// Keeps the controls of its object off for a moment after it has appeared or changed what it does. Whoever clicks once too often has not chosen what
/// has just taken the place of the thing that they clicked.
/// </summary>
public sealed class ArrivalPause : Component
{
    private const double Seconds = 0.5;

    [Fill] private OpacityGroup controls;

    private Timer? end;

    public void Begin()
    {
        controls.ControlsEnabled = false;
        end?.Dispose();
        end = Timer.After(Seconds, () => controls.ControlsEnabled = true, this);
    }

    protected override void OnEnabled() => Begin();
}
