using Brannock.UI;
using Engine;
using Requests.Http;

namespace Game.Watching;

/// <summary>A player of a battle that can be watched. The list shows less of them than the details do.</summary>
public sealed class WatchingBattlePlayer : Component
{
    [Fill] private Label userNameText;
    [Fill] private RankEmblem rankEmblem;
    [Fill] private Picture? plateImage;
    [Fill] private Label? levelText, pointText, pointUnitText;
    [Fill] private ButtonBase? watchButton, profileButton;
    private Action<string>? watchCallback;
    private string openId = "";

    /// <param name="callback">Gets the open id of the player who is shown.</param>
    public void SetWatchButtonCallback(Action<string> callback) => watchCallback = callback;

    public void UpdatePlayer(WatchingUserData user)
    {
        openId = user.OpenId;
        userNameText.Text = user.Name;
        rankEmblem.Setup(user.Grade, user.GradeLevel);
        if (plateImage is not null)
            GameUtility.LoadRankingIconSprite(user.PlateId, plateImage.Expect());
        levelText?.Text = $"{user.Level}";
        pointText?.Text = $"{user.RatingPoint ?? user.BattlePoint}";
        pointUnitText?.Text = user.RatingPoint is null ? "BP" : "RP";
    }

    protected override void OnStarted()
    {
        watchButton?.SetClickCallback(() => watchCallback?.Invoke(openId));
        profileButton?.SetClickCallback(() => Brannock.UI.Profile.Open(openId));
    }
}
