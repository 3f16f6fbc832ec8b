/*
 * Fills one row from a like's history entry and opens the liker's profile on a touch. Setup keeps
 * the player's id for that touch, so it has to run first. TimeSince words the age of the like and
 * needs nothing from the row.
 */
using Engine;
using Requests.Http;

namespace Brannock.UI;

/// <summary>A player who has liked a review, the card that it is about, and how long ago that was.</summary>
public sealed class NicePlayer : UIBase
{
    private const int DaysTold = 7;

    /// <summary>A card's plain printing has its base id with a 0 behind.</summary>
    private const int MasterIdsPerBaseId = 10;

    private string? openId;

    [Fill]
    private Picture iconImage;

    [Fill]
    private Label lvText;

    [Fill]
    private Label nameText;

    [Fill]
    private Label cardText;

    [Fill]
    private Label loginText;

    [Fill]
    private RankEmblem rankEmblem;

    [Fill]
    private ButtonBase profButton;

    /// <summary>
    /// The largest whole unit wins and the rest is dropped: 6 days 23 hours reads as 6 days, 7 days
    /// as the "ever" text, 59 seconds as 0 minutes. A negative span, from a like dated ahead of the
    /// clock, also ends at 0 minutes.
    /// </summary>
    public static string TimeSince(TimeSpan elapsed) => elapsed switch
    {
        { Days: >= DaysTold } => Localization.Get("Profile/Profile_Log_Ever"),
        { Days: > 0 } => Localization.Format("Profile/Profile_Log_Day", elapsed.Days),
        { Hours: > 0 } => Localization.Format("Profile/Profile_Log_Hour", elapsed.Hours),
        _ => Localization.Format("Profile/Profile_Log_Minutes", Math.Max(elapsed.Minutes, 0)),
    };

    public void Setup(ReviewLikeHistoryReceiveData.HistoryEntry entry)
    {
        // Base id 1234 becomes 12340.
        var masterId = entry.MasterCardBaseId * MasterIdsPerBaseId;
        openId = entry.OpenId;
        GameUtility.LoadRankingIconSprite(entry.PlateId, iconImage.Expect());
        lvText.Text = $"{entry.Level}";
        nameText.Text = entry.Name ?? "";
        cardText.Text = entry.Type == ReviewedKind.Shield ? GameUtility.ShieldName(masterId) : GameUtility.CardName(masterId);
        loginText.Text = TimeSince(ServerTime.Instant(GameEngine.TimestampTimer.Now) - ServerTime.Instant(entry.CreatedAt));
        rankEmblem.Setup(entry.Grade, entry.GradeLevel);
    }

    public void onClick() => Profile.Open(openId);

    protected override void onStart() => profButton.SetClickCallback(onClick);
}
