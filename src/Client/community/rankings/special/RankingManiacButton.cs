/*
 * Opens the ranking set in its rankingId field, through a click callback that is registered once
 * the base has started.
 */
using Brannock.UI;
using Engine;

public sealed class RankingManiacButton : ButtonBase
{
    [Fill]
    private RankingId rankingId;

    protected override void onStart()
    {
        base.onStart();
        SetClickCallback(() => RankingDialog.Open(rankingId));
    }
}
