using System.Numerics;
using Brannock.ObjectPool;
using Engine;

namespace Game.DeckEdit;

/// <summary>One life point on its way to or from the counter.</summary>
public sealed class DeckLPEffect : ObjectPoolBase
{
    /// <summary>From its landing until it counts.</summary>
    private const float SettleSeconds = 0.5f;

    private bool isRelease;

    public override bool IsRelease => isRelease;

    public override void InitializeActivated(bool visible)
    {
        base.InitializeActivated(visible);
        isRelease = false;
    }

    public DeckLPEffect Initialize(Transform parent)
    {
        SetParent(parent);
        SetDefaultScale();
        SetDefaultAnchoredPosition();
        return this;
    }

    public void SetParent(Transform parent) => SceneObject.SetParent(parent.SceneObject, true);

    public void SetDefaultScale() => Transform.LocalScale = Vector3.One;

    public void SetDefaultAnchoredPosition() => Transform.AnchoredPosition3D = Vector3.Zero;

    public void Release() => isRelease = true;

    public Tween GetTweener(Vector3 dstPos, float duration, Vector3 offset, Action onComplete, Action onKill) =>
        GetTweener(Transform.Position, dstPos, duration, offset, onComplete, onKill);

    /// <summary>A flight that passes the middle of its way by an offset. It is gone from view when it lands.</summary>
    public Tween GetTweener(Vector3 srcPos, Vector3 dstPos, float duration, Vector3 offset, Action onComplete, Action onKill) =>
        Transform.MoveThrough([Vector3.Lerp(srcPos, dstPos, 0.5f) - offset, dstPos], duration).Eased(Ease.Linear).OnKill(onKill).OnEnd(() =>
        {
            SceneObject.SetActive(false);
            Timer.After(SettleSeconds, onComplete);
        });
}
