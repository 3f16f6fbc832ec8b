/*
 * Confirms one box of the stock for the selected slot. Loading hands the box to a TreasureMainItem
 * to show, and Yes has that item send the put request, then updates the treasure data and redraws
 * the slots.
 */
using Brannock.ScreenManagement;
using Engine;

/// <summary>Asks before a box is put into its slot, and answers Yes once it is there.</summary>
public sealed class TreasureOpenDialog : TreasureDialogBase
{
    [Fill] private TreasureMainItem treasureMainItem;
    private TreasureBoxItemData treasureBoxItemData = new();

    public override void StartLoading(ScreenData screenData)
    {
        treasureBoxItemData = screenData.GetValue<TreasureBoxItemData>("TreasureBoxItemData") ?? treasureBoxItemData;
        treasureMainItem.Setup(treasureBoxData, ScreenManager, stock: treasureBoxItemData);
        FinishLoading();
    }

    public override void OnYesClicked() => treasureMainItem.postTreasureBoxPut(() =>
    {
        // Must precede the lookup below, which reads the box that now stands in the slot.
        treasureBoxData.Put(treasureBoxItemData);
        var box = treasureBoxData.GetSelectedInProgressData()!;
        Log.Info($"newOpenData.UnlockAt = {box.UnlockAt}");
        // Done before the IsDestroyed check, so the notice is set even if the dialog has gone.
        UnlockNotices.Schedule(box);
        if (IsDestroyed)
            return;
        treasureBoxData.Refresh?.Invoke(treasureBoxData);
        DialogClose(DialogResult.Yes, null);
    });

    public override void OnNoClicked() => DialogClose(DialogResult.None, null);
}
