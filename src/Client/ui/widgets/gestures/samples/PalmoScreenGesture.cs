using Brannock.Gesture;
using Engine;

/// <summary>Adds a gesture of its own for the whole screen.</summary>
public abstract class PalmoScreenGesture : Component
{
    protected abstract GestureUnit MakeUnit();

    protected override void OnStarted() => GestureManager.Instance?.AddUnit(MakeUnit());
}
