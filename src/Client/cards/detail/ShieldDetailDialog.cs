/*
 * Fits shields into the shared detail dialog by giving their basic type and drawing them with
 * DisplayShield.
 */
namespace Game.Cards;

/// <summary>The details of a shield.</summary>
public sealed class ShieldDetailDialog : CardDetailDialog
{
    protected override CardBasicType BasicType => CardBasicType.Shield;

    protected override void CreateCardData(Action? onCardLoaded) => CardMaster.DisplayShield(MasterCardData, PosessionNum, onCardLoaded);
}
