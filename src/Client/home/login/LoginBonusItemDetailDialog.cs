/*
 * Shows only the first of the rewards passed under "rewards". With an empty or missing list the
 * icon and text stay untouched, and loading still finishes.
 */
using Brannock.ScreenManagement;
using Engine;

/// <summary>Shows what today's login has brought.</summary>
public sealed class LoginBonusItemDetailDialog : CommonDialog
{
    [Fill] private ItemIcon ItemImage;

    public override void StartLoading(ScreenData screenData)
    {
        if (screenData.GetValue<List<LoginBonusItem>>("rewards") is [var reward, ..])
        {
            ItemImage.Show(reward);
            SetText(DescriptionText, reward.ToHeadline());
        }

        FinishLoading();
    }
}
