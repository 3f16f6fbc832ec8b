using Engine;
using R3;

namespace Brannock.Utility;

/// <summary>Waits until the state that an animator was in has played, or has given way to another one.</summary>
public class WaitForAnimation : IWait
{
    private int lastStateHash;

    /// <param name="animator">When it goes, the wait is over.</param>
    /// <param name="layerNo">The layer that is looked at.</param>
    /// <param name="waitTime">The passes of the state that must have gone by.</param>
    public WaitForAnimation(Animator animator, int layerNo = 0, float waitTime = 1)
    {
        Init(animator, layerNo, animator.Current(layerNo).Hash, waitTime);
    }

    public AnimatorState CurrentAnimationInfo => Animator.Current(LayerNo);

    /// <summary>True while the present state still has to play.</summary>
    public bool IsCurrentAnimationEnd => CurrentAnimationInfo.Time <= WaitTime;

    public bool KeepWaiting => Animator.Exists() && MustPlay();

    protected Animator Animator { get; private set; }

    protected int LayerNo { get; private set; }

    protected float WaitTime { get; private set; }

    /// <summary>Calls back once a wait is over.</summary>
    public static void WaitCallback(WaitForAnimation waitInstance, Action? callback) =>
        Observable.EveryUpdate().SkipWhile(_ => waitInstance.KeepWaiting).Take(1).Subscribe(_ => callback?.Invoke());

    public void Init(Animator animator, int layerNo, int hash, float waitTime)
    {
        Animator = animator;
        LayerNo = layerNo;
        lastStateHash = hash;
        WaitTime = waitTime;
    }

    protected virtual bool MustPlay() => CurrentAnimationInfo.Hash == lastStateHash && IsCurrentAnimationEnd;
}
