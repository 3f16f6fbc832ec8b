using Engine;

namespace Game.Battle;

/// <summary>The bar of experience: each time it is full the level rises with a burst, and then it runs on.</summary>
public sealed class BattleExpProgress : GameProgressing
{
    [Fill] private Label currentLv;
    [Fill] private BattleLevelUpEffect levelUpEffect;

    private int userLevel = 1;

    public void UpdateProgress()
    {
        Delegate_OnCompetedProgress += OnLevelUp;
        UpdateValues(0);
    }

    /// <summary>Levels below 1 are ignored.</summary>
    public void SetUserLevel(int level)
    {
        if (level >= 1)
            userLevel = level;
        currentLv.Text = $"{userLevel}";
    }

    protected override void OnDestroyed()
    {
        Delegate_OnCompetedProgress -= OnLevelUp;
        BattleLevelUpEffect.Delegate_OnCompeteAnimation -= OnBurstEnded;
    }

    private void OnLevelUp()
    {
        SetUserLevel(userLevel + 1);
        BattleLevelUpEffect.Delegate_OnCompeteAnimation += OnBurstEnded;
        GameUtility.MakeClone(levelUpEffect, SceneObject.Parent!.Transform);
    }

    private void OnBurstEnded()
    {
        BattleLevelUpEffect.Delegate_OnCompeteAnimation -= OnBurstEnded;
        setCompletedEffect(false);
    }
}
