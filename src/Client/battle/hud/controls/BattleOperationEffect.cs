/*
 * Announces four of the battle's states, or any given message, by rewinding one animator and
 * hiding the object once the animation has run out.
 */
using System.Collections;
using Brannock.UI;
using Brannock.Utility;
using Engine;

namespace Game.Battle;

/// <summary>Calls out the choice that has just opened, and goes again.</summary>
public sealed class BattleOperationEffect : UIBase
{
    [Fill] private Label messageText;
    [Fill] private Animator animator;

    public void Play(BattleFlowState state)
    {
        if (state is BattleFlowState.SetSummon or BattleFlowState.SetRevive or BattleFlowState.ActionActionSkill or BattleFlowState.CommonSkillUnit)
            Play(BattleFlowTexts.Of(state)!);
    }

    public void Play(string message)
    {
        // Ends the wait of an earlier message, which would otherwise hide this one midway.
        StopTasks();
        Show(true);
        messageText.Text = message;
        animator.SetTime(0);
        StartTask(HideAtEnd(), whileActive: true);
    }

    private IEnumerator HideAtEnd()
    {
        yield return new WaitForAnimation(animator);
        Hide(true);
    }
}
