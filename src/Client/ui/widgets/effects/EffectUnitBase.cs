using System.Collections;
using System.Numerics;
using Brannock.ObjectPool;
using Engine;

namespace Brannock.Effect;

/// <summary>An effect that can be played again and again; see <see cref="EffectManager.PlayEffect{T}(EffectTransform, Action, CreateObjectCallback{T}, T[])"/>.</summary>
public abstract class EffectUnitBase : ObjectPoolBase
{
    /// <summary>Whether it has been played since it was handed out.</summary>
    private bool isStart;

    public abstract bool IsEffectEnd { get; }

    public override bool IsRelease => IsEffectEnd && isStart;

    public override void InitializeReleased()
    {
        base.InitializeReleased();
        if (OriginPrefab is not null)
            SceneObject.SetLayerBelow(OriginPrefab.SceneObject.Layer);
    }

    /// <summary>Makes it ready; it shows only once it plays.</summary>
    public override void InitializeActivated(bool visible)
    {
        base.InitializeActivated(false);
        isStart = false;
    }

    /// <summary>Brings it, where it is, before the UI.</summary>
    public virtual void ConvertUIEffect()
    {
        SceneObject.SetParent(UIEffectManager.Root.SceneObject, true);
        SceneObject.SetLayerBelow(UIEffectManager.LAYER_NAME);
    }

    public virtual void Play()
    {
        isStart = true;
        SceneObject.SetActive(true);
    }

    /// <summary>Lets it run so many times faster, until it is taken back.</summary>
    public virtual void SetMultiplySpeed(float multiplySpeed)
    {
    }

    public virtual void Pause()
    {
    }

    public virtual void Unpause()
    {
    }

    /// <summary>Places it as far as the placement says.</summary>
    public void SetEffectTransform(EffectTransform placement)
    {
        if (placement.Parent is not null)
        {
            SceneObject.SetParent(placement.Parent.SceneObject);
            setOriginTransform();
        }

        if (IsSet(placement.Position))
            Transform.Position = placement.Position;
        if (IsSet(placement.LocalPosition))
            Transform.LocalPosition = placement.LocalPosition;
        if (IsSet(placement.Scale))
            Transform.LocalScale = placement.Scale;
        if (placement.Rotation != default)
            Transform.Rotation = placement.Rotation;
        if (placement.layerName is not null)
            SceneObject.SetLayerBelow(placement.layerName);
    }

    /// <summary>Waits until the present play has ended, also by the end of what the effect was put on.</summary>
    public IEnumerator WaitEffect()
    {
        var play = UsedCount;
        while (!IsDestroyed && !IsEffectEnd && UsedCount == play)
            yield return null;
    }

    private static bool IsSet(Vector3 value) => value.LengthSquared() > 1e-10f;
}
