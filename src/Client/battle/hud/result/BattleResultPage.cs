using Engine;
using Requests;

namespace Game.Battle;

/// <summary>A page of the result: it has the outcome for a heading, and counts something up, which the player may skip.</summary>
public abstract class BattleResultPage : Component
{
    [Fill] protected SceneObject skipButton;

    [Fill] private SceneObject resultWin, resultLose, resultDraw, particleWin;

    public abstract void ShowProgressing();

    public abstract void SkipEffect();

    protected void ShowOutcome(BattleResultType type)
    {
        resultWin.SetActive(type == BattleResultType.Win);
        resultLose.SetActive(type == BattleResultType.Lose);
        resultDraw.SetActive(type == BattleResultType.Draw);
        particleWin.SetActive(type == BattleResultType.Win);
        skipButton.SetActive(false);
    }
}
