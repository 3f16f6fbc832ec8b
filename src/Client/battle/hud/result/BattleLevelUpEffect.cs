using Engine;

namespace Game.Battle;

/// <summary>The burst of a new level. It plays once and removes itself.</summary>
public sealed class BattleLevelUpEffect : Component
{
    [Fill] private Animator animator;

    public static event Action? Delegate_OnCompeteAnimation;

    protected override void OnUpdated()
    {
        if (animator.Current().Time < 1)
            return;
        GameLog.Output("Animation Finished!!");
        Delegate_OnCompeteAnimation?.Invoke();
        SceneObject.Destroy();
    }
}
