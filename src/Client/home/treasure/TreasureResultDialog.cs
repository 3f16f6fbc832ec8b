/*
 * Shows the rewards of an opened box and, already while loading, empties the slot in the treasure
 * data and has the slots redrawn.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Items;

/// <summary>Lists what was in a box, and frees its slot.</summary>
public sealed class TreasureResultDialog : TreasureDialogBase
{
    [Fill] private Picture chestBodyImage;
    [Fill] private Picture chestCoverImage;
    [Fill] private RewardBox rewardBox;

    public override void StartLoading(ScreenData screenData)
    {
        // Read before EmptySelectedSlot, because the title and the art come from the box in the
        // slot.
        var box = treasureBoxData.GetSelectedInProgressData()?.Master;
        rewardBox.SetTitle(box?.Name);
        rewardBox.SetItemData(screenData.GetValue<ItemData[]>("ItemData"), true);
        TreasurePictures.Show(box, [null, chestCoverImage, chestBodyImage]);
        treasureBoxData.EmptySelectedSlot();
        treasureBoxData.Refresh?.Invoke(treasureBoxData);
        FinishLoading();
    }

    public override void OnYesClicked() => DialogClose(DialogResult.None, null);
}
