using Engine;

namespace Game.Battle;

/// <summary>The sign of a phase in the effect preview. It knows the selecter, but only the keys change the phase.</summary>
public sealed class PHaseChangeButton : Component
{
    public SceneObject? PhaseSelecter { get; private set; }

    protected override void OnStarted() => PhaseSelecter = Stage.Current.Find("PhaseSelecter");
}
