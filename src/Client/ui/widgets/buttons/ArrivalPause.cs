using Engine;

namespace Brannock.UI;

/// <summary>
/// Keeps the controls of its object off for a moment after it has appeared or changed what it does. Whoever clicks once too often has not chosen what
/// has just taken the place of the thing that they clicked.
/// </summary>
public sealed class ArrivalPause : Component
{
    private OpacityGroup? controls;
    private Timer? end;

    public void Begin()
    {
        controls ??= GetComponent<OpacityGroup>() ?? SceneObject.AddComponent<OpacityGroup>();
        controls.ControlsEnabled = false;
        end?.Dispose();
        end = Timer.After(PointerSystem.SecondsToRead, () => controls.ControlsEnabled = true, this);
    }

    protected override void OnEnabled() => Begin();
}
