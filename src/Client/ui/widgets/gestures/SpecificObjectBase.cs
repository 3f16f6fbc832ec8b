using Engine;

namespace Brannock.Gesture;

/// <summary>An object of its own for a gesture: only touches that begin on it count.</summary>
public abstract class SpecificObjectBase : Component
{
    public virtual void Activate() => SceneObject.SetActive(true);

    public virtual void Inactive() => SceneObject.SetActive(false);
}
