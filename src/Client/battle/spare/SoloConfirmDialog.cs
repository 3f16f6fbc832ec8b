using Brannock.ScreenManagement;
using Engine;

/// <summary>A shorter question than the <see cref="BattleCommonRewardDialog"/>, with the icon of the first reward alone.</summary>
public abstract class SoloConfirmDialog : CommonDialog
{
    [Fill] private Picture RewardIcon;

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        RewardIcon.Sprite = (screenData.GetValue<CommonDialogData>("CommonDialogData") as SoloConfirmDialogData)?.RewardSprite;
    }
}
