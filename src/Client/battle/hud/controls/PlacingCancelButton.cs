using Engine;

namespace Game.Battle;

/// <summary>Takes the chosen card back out of the slot.</summary>
public sealed class PlacingCancelButton : BattleButton
{
    protected override void onClick()
    {
        base.onClick();
        Stage.Current.Service<PointerSystem>().Settle();
        BattleManager.Instance!.BattleArea.MyArea.PlacingArea.CancelPlacingSet();
    }
}
