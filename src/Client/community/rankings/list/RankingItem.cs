/*
 * Fills one row of a ranking with an entry's place, name, level, points, icon and emblem.
 * ShowEntry runs the whole sequence, and SetInfo has to come before SetBoard, because it parses
 * the place into rankNo, from which the board is then chosen. SetInfo also keeps the openId that a
 * touch later hands to the profile. Apart from that, the collider's Entered and Exited events
 * switch the body on and off while the row's own object stays as it is.
 */
using System.Globalization;
using Brannock.UI;
using Engine;
using Requests.Http;

/// <summary>A player's row in a ranking. A touch opens their profile.</summary>
public class RankingItem : Component
{
    private const float FadeSeconds = 0.5f;

    private string? openId;

    [Fill]
    protected Label userName;

    [Fill]
    protected Label userPoint;

    [Fill]
    private SceneObject board1st;

    [Fill]
    private SceneObject board2nd;

    [Fill]
    private SceneObject board3rd;

    [Fill]
    private SceneObject boardOthers;

    [Fill]
    private Label userRank;

    [Fill]
    private Label? userLevel;

    [Fill]
    private SceneObject ratingPoint;

    [Fill]
    private SceneObject battlePoint;

    [Fill]
    private Picture? userIcon;

    [Fill]
    private RankEmblem? rankEmblem;

    [Fill]
    private OpacityGroup body;

    [Fill]
    private RectArea collider;

    /// <summary>The row's place; 0 when it has none.</summary>
    public int rankNo { get; private set; }

    /// <summary>Shows all that there is to an entry.</summary>
    public virtual void ShowEntry(RankingDetail? detail, string rank, RankingId rankingId)
    {
        SetInfo(detail, rank, rankingId);
        SetBoard(rankNo);
        // Without an entry the row still has its place, a blank name and a board; only the icon
        // and the emblem are left untouched.
        if (detail is null)
            return;
        SetIcon(detail.PlateId);
        if (detail.Rank is { } emblem)
            SetEmblem(emblem.Grade, emblem.Level);
    }

    public void SetInfo(RankingDetail? detail, string rank, RankingId rankingId) =>
        SetInfo(detail?.OpenId, rank, detail?.Name ?? "", detail?.Level ?? 1, detail?.Point ?? 1, rankingId);

    public void SetInfo(string? openId, string rank, string name, int level, int point, RankingId rankingId)
    {
        this.openId = openId;
        SetRank(rank);
        userName.Text = name;
        userLevel?.Text = RankingInfo.NumberText(level, 1);
        userPoint.Text = RankingInfo.NumberText(point, 0);
        ratingPoint.SetActive(rankingId == RankingId.Season);
        // At most one of the two is on: Season has ratingPoint, Guild has battlePoint, and a
        // ranking that IsManiac accepts has neither.
        battlePoint.SetActive(rankingId != RankingId.Season && !RankingInfo.IsManiac(rankingId));
    }

    public void SetIcon(int plateId)
    {
        if (userIcon is not null)
            GameUtility.LoadRankingIconSprite(plateId, userIcon.Expect());
    }

    public void SetEmblem(int grade, int level) => rankEmblem?.Setup(grade, level);

    public void SetBoard(int rank)
    {
        board1st.SetActive(rank == 1);
        board2nd.SetActive(rank == 2);
        board3rd.SetActive(rank == 3);
        // Place 0, which stands for no place, falls in here together with 4 and beyond.
        boardOthers.SetActive(rank is < 1 or > 3);
    }

    /// <summary>Whether the row hides its content while it is out of view.</summary>
    public void SetCollision(bool enabled) => collider.Enabled = enabled;

    public void BodyEnabled(bool enabled)
    {
        // Leaving early when nothing changes keeps a repeated Entered event from starting the fade
        // again at opacity 0.
        if (body.SceneObject.ActiveSelf == enabled)
            return;
        body.SceneObject.SetActive(enabled);
        if (enabled)
            FadeIn();
    }

    public void SetItemActive(bool enabled)
    {
        SceneObject.SetActive(enabled);
        if (enabled)
            FadeIn();
    }

    public virtual void OnClickItem() => Profile.Open(openId);

    protected void SetRank(string rank)
    {
        // Text that is not a whole number gives 0, so "12" becomes 12 and "-" becomes 0. The
        // invariant culture keeps this independent of the device's language.
        rankNo = int.TryParse(rank, CultureInfo.InvariantCulture, out var place) ? place : 0;
        userRank.Text = RankingInfo.NumberText(rankNo, 1);
    }

    protected override void OnCreated()
    {
        collider.Entered.Add(_ => BodyEnabled(true));
        collider.Exited.Add(_ => BodyEnabled(false));
    }

    private void FadeIn()
    {
        // A fade that is still running must end first, or it would go on writing the opacity
        // against the new one.
        Tween.KillAll(body);
        body.Opacity = 0;
        body.FadeTo(1, FadeSeconds);
    }
}
