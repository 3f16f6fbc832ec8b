using Engine;
using R3;

namespace Game.Battle;

/// <summary>The HUD's sign of the time of day. Its animation only knows the way to the next time, and is nudged until it shows the right one.</summary>
public sealed class BattleEnvironmentUIAnimation : Component
{
    private const int FramesBetweenNudges = 21;

    [Fill] private Animator animator;
    [Fill] private string tagAfternoon = "", tagEvening = "", tagNight = "";
    [Fill] private int layerNo;

    private string? currentTag;
    private int waitTime;

    public void Initialize() => BattleManager.Instance!.Environment.Subscribe(time => currentTag = time switch
    {
        BattleEnvironment.Afternoon => tagAfternoon,
        BattleEnvironment.Evening => tagEvening,
        BattleEnvironment.Night => tagNight,
        _ => "",
    }).AddTo(this);

    protected override void OnUpdated()
    {
        if (currentTag is null || animator.Current(layerNo).HasTag(currentTag) || ++waitTime < FramesBetweenNudges)
            return;
        waitTime = 0;
        animator.SetTrigger("ChangetimeTrigger");
    }
}
