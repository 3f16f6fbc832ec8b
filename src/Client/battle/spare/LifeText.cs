/*
 * Shows the summed shield life of one side, refreshed on each update.
 */
using Engine;
using Game.Battle;

/// <summary>The life of a side's shields as plain text.</summary>
public sealed class LifeText : Component
{
    [Fill] private bool MyLife;
    [Fill] private Label TextArea;

    private ShieldHandler? shieldHandler;

    protected override void OnStarted()
    {
        // The handler is picked only when preparation completes. Until then it is null and
        // OnUpdated leaves the text alone.
        if (BattleManager.Instance is { } battle)
            battle.OnBattlePreparationComplete += () => shieldHandler = (MyLife ? battle.BattleArea.MyArea : battle.BattleArea.OpponentArea).ShieldHandler;
    }

    protected override void OnUpdated()
    {
        if (shieldHandler is not null)
            TextArea.Text = $"LP：{shieldHandler.TotalCurrentLife}";
    }
}
