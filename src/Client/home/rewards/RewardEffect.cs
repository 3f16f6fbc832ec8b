using Engine;

/// <summary>Reveals one reward, waits for a tap, and removes itself.</summary>
public sealed class RewardEffect : RewardItem, IPointerDownHandler
{
    private const string _STATE_LOOP = "Clear_Light_Loop";
    private const string _STATE_IS_END = "IsEnd";
    private const string _TRIGGER_IS_END = "isEnd";

    /// <summary>Whether a tap also cuts the reveal short.</summary>
    [Fill] private bool isQuickMode;
    [Fill] private Animator animator;

    public delegate void OnTapDown();

    /// <summary>Raised when any effect has ended.</summary>
    public static event OnTapDown? Delegate_OnTapDown;

    public void PointerDown(PointerEvent pointer)
    {
        if (isQuickMode || animator.Current().Name == _STATE_LOOP)
            animator.SetTrigger(_TRIGGER_IS_END);
    }

    protected override void OnUpdated()
    {
        if (animator.Current() is not { Name: _STATE_IS_END, Time: >= 1 })
            return;
        Delegate_OnTapDown?.Invoke();
        SceneObject.Destroy();
    }
}
