using Engine;

namespace Brannock.ObjectPool;

/// <summary>An object that is used again after its work, instead of being made anew; see <see cref="ObjectPoolManager"/>.</summary>
public abstract class ObjectPoolBase : Component
{
    private int usedCount;

    /// <summary>The template that this is a copy of; null for what no pool has made.</summary>
    public ObjectPoolBase? OriginPrefab { get; internal set; }

    /// <summary>Whether it is handed out.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Whether it may be destroyed.</summary>
    public virtual bool IsRemove => !IsActive;

    /// <summary>Whether it has done its work and can be taken back.</summary>
    public abstract bool IsRelease { get; }

    /// <summary>How many times it has been taken back; whoever waits for its work knows by it that another has it now.</summary>
    protected int UsedCount => usedCount;

    /// <summary>Hides it and puts it by.</summary>
    public virtual void InitializeReleased()
    {
        SceneObject.SetActive(false);
        SceneObject.SetParent(ObjectPoolManager.Instance?.IdlePlace(this), true);
        IsActive = false;
        usedCount++;
    }

    /// <summary>Makes it ready for its next work, where its template stands.</summary>
    public virtual void InitializeActivated(bool visible)
    {
        IsActive = true;
        setOriginTransform();
        SceneObject.SetActive(visible);
    }

    /// <summary>Takes over place, rotation and scale of the template.</summary>
    public void setOriginTransform()
    {
        if (OriginPrefab?.Transform is not { } origin)
            return;
        Transform.LocalScale = origin.LocalScale;
        Transform.LocalRotation = origin.LocalRotation;
        Transform.AnchoredPosition3D = origin.AnchoredPosition3D;
        if (!Transform.IsRect)
            return;
        Transform.OffsetMin = origin.OffsetMin;
        Transform.OffsetMax = origin.OffsetMax;
    }
}
