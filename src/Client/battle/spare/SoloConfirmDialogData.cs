using Engine;

/// <summary>What a <see cref="SoloConfirmDialog"/> shows of a practice or a puzzle.</summary>
public abstract class SoloConfirmDialogData : CommonDialogData
{
    protected SoloConfirmDialogData(SoloListData battle) => (Title, Description, RewardSprite) = (battle.Name, battle.Description, battle.Rewards.FirstOrDefault()?.Sprite);

    public Sprite? RewardSprite { get; }
}
