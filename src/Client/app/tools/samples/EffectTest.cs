using Brannock.Effect;
using Engine;

/// <summary>Keeps an effect and its target at hand in a trial scene.</summary>
public sealed class EffectTest : Component
{
    [Fill]
    public SceneObject? Target { get; set; }

    [Fill]
    public EffectUnitBase? Effect { get; set; }
}
