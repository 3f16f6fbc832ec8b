/*
 * Groups the presents under "receiveData" by kind and clones a row for each group, whose button
 * answers with that group as the destination. A missing list gives no rows.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Items;

/// <summary>Sums up the presents that were received at once, a row for each kind.</summary>
public sealed class PresentBoxSummaryResultDialog : PresentBoxResultDialogBase
{
    [Fill] private PresentBoxResultItemUI ItemTemplate;
    [Fill] private Transform ResultTransform;

    public override void StartLoading(ScreenData screenData)
    {
        var groups = Item.GroupByType(screenData.GetValue<List<PresentRewardItem>>("receiveData") ?? []);
        foreach (var group in groups)
            GameUtility.MakeClone(ItemTemplate, ResultTransform)!.Setup(group, () => GoTo(group));
        ShowWarningFor(groups);
        FinishLoading();
    }

    /// <summary>
    /// Answers None, because Yes stands for the wish to go to an item.
    /// </summary>
    public override void OnYesClicked() => DialogClose(DialogResult.None, null);
}
