using Brannock.ScreenManagement;
using Engine;
using Game.Const;

/// <summary>The ways to the rankings that have no section of their own.</summary>
public sealed class RankingTopItemFooter : Component
{
    public void OnClickManiacButton() => ScreenManager.Main?.DisplayDialog(DialogConst.RANKING_MANIAC_DIALOG, null, ScreenOption.OnScreen);

    public void OnClickRookieButton() => ScreenManager.Main?.DisplayDialog(DialogConst.RANKING_ROOKIE_DIALOG, null, ScreenOption.OnScreen);
}
