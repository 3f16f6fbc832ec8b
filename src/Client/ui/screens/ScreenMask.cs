using Engine;

namespace Brannock.ScreenManagement;

/// <summary>Lies over the whole screen and takes all touches, for as long as anybody holds a lock of it.</summary>
public sealed class ScreenMask : Component
{
    private readonly List<LockHandle> maskLocks = [];
    private OpacityGroup canvasGroup;
    private Tween? tweenFadeIn;
    private Tween? tweenFadeOut;
    private int nextLockId;

    [Fill]
    public Label? Maintext { get; set; }

    [Fill]
    public float TargetAlpha { get; set; } = 0.5f;

    /// <summary>Seconds of a full fade; one that takes back another half-way lasts as long as that had run.</summary>
    [Fill]
    public float FadeDuration { get; set; } = 0.2f;

    /// <summary>Lets touches through for a while, whoever holds a lock.</summary>
    public bool IsLifted
    {
        get;
        set
        {
            field = value;
            SceneObject.SetActive(IsHeld);
        }
    }

    /// <summary>Whether it keeps the player from doing anything; while it fades away, it does not.</summary>
    public bool IsHeld => maskLocks.Count > 0 && !IsLifted;

    /// <param name="lockName">Tells developers who holds the lock.</param>
    public IMaskLock Show(string lockName)
    {
        tweenFadeIn?.Complete();
        var duration = DurationAgainst(tweenFadeOut);
        tweenFadeOut?.Kill();
        tweenFadeOut = null;
        SceneObject.SetActive(!IsLifted);
        tweenFadeIn = canvasGroup.FadeTo(TargetAlpha, duration).OnEnd(() => tweenFadeIn = null);
        var taken = new LockHandle(++nextLockId, lockName);
        maskLocks.Add(taken);
        return taken;
    }

    /// <summary>Hands a lock back. The mask goes with the last one; what is none of its locks changes nothing.</summary>
    public void Hide(IMaskLock? lockObj)
    {
        if (lockObj is LockHandle held && maskLocks.Remove(held) && maskLocks.Count == 0)
            FadeOut();
    }

    public void ClearAllLocks()
    {
        maskLocks.ForEach(held => held.Invalidate());
        maskLocks.Clear();
        FadeOut();
    }

    public void SetTitleText(string text) => Maintext?.Text = text;

    protected override void OnCreated()
    {
        canvasGroup = GetComponent<OpacityGroup>() ?? SceneObject.AddComponent<OpacityGroup>();
        canvasGroup.Opacity = 0;
    }

    private void FadeOut()
    {
        tweenFadeOut?.Complete();
        var duration = DurationAgainst(tweenFadeIn);
        tweenFadeIn?.Kill();
        tweenFadeIn = null;
        tweenFadeOut = canvasGroup.FadeTo(0, duration).OnEnd(() =>
        {
            tweenFadeOut = null;
            SceneObject.SetActive(false);
        });
    }

    private float DurationAgainst(Tween? other) => FadeDuration * (other?.Progress ?? 1);

    private sealed class LockHandle(int id, string name) : IMaskLock
    {
        public int Id { get; } = id;

        public string Name { get; } = name;

        public bool IsValid { get; private set; } = true;

        public void Invalidate() => IsValid = false;
    }
}
