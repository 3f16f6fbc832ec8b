/*
 * Builds one page of ranking sections from cloned templates. StartLoading requests the index; on
 * success Build adds the sections under parent from top to bottom, and on failure loading finishes
 * with none of them. The main header and footer are hidden from the page's creation until its
 * destruction. In between, the static events of the two list dialogs hide the page while they
 * cover it and show it again when they close.
 */
using Brannock.Extensions;
using Brannock.ScreenManagement;
using Engine;
using Game.Const;

/// <summary>The leaders of every ranking on one page, with the ways to the full lists. It takes the place of the header and the footer too.</summary>
public sealed class RankingTopDialog : ScreenBase
{
    /// <summary>By how much the season's background is shorter than what stands on it.</summary>
    private const float SeasonOverlap = 10;

    /// <summary>
    /// The weekly section lists its rankings in this order.
    /// </summary>
    private static readonly RankingId[] weeklyRankings = [RankingId.Diamond, RankingId.Platinum, RankingId.Gold, RankingId.Silver];

    private RankingData rankingData;

    [Fill]
    private RankingTopItemTitle topItemTitleTemplate;

    [Fill]
    private RankingTopItemButton topItemButtonTemplate;

    [Fill]
    private RankingTopBannerButton topBannerTemplate;

    [Fill]
    private RankingTopItem topItemTemplate;

    [Fill]
    private RankingItem itemTemplate;

    [Fill]
    private RankingTopItemFooter footerTemplate;

    [Fill]
    private SceneObject itemSpaceTemplate;

    [Fill]
    private SceneObject itemMessageTemplate;

    [Fill]
    private SceneObject seasonBackgroundTemplate;

    [Fill]
    private SceneObject parent;

    private static string Top100 => Localization.Get("Ranking/RankingTop100");

    public static void ReturnHome() => ScreenManager.Main?.ChangeScreen(ScreenConst.HOME, ScreenOption.UseTransition);

    public override void StartLoading(ScreenData screenData)
    {
        rankingData = new RankingData(this);
        // Build calls FinishLoading as its last step, so loading ends on both paths.
        rankingData.API_PostIndex(Build, FinishLoading);
    }

    public void OnClickCloseButton() => ReturnHome();

    public override void Android_OnEnterBackButton() => ReturnHome();

    protected override void OnCreated() => ShowMenuFrame(false);

    /// <summary>
    /// These events are static and would keep calling a page that is gone, so each subscription
    /// here needs its counterpart in OnDestroyed.
    /// </summary>
    protected override void OnStarted()
    {
        RankingDialog.DidShowDialog += Hide;
        RankingDialog.WillCloseDialog += Show;
        RankingRookieDialog.DidShowDialog += Hide;
        RankingRookieDialog.WillCloseDialog += Show;
    }

    protected override void OnDestroyed()
    {
        RankingDialog.DidShowDialog -= Hide;
        RankingDialog.WillCloseDialog -= Show;
        RankingRookieDialog.DidShowDialog -= Hide;
        RankingRookieDialog.WillCloseDialog -= Show;
        // OnCreated hid the header and footer of the main manager, which outlive this page;
        // without this line they would stay hidden on the next screen.
        ShowMenuFrame(true);
    }

    private static void ShowMenuFrame(bool isShown)
    {
        ScreenManager.Main?.Header?.SceneObject.SetActive(isShown);
        ScreenManager.Main?.Footer?.SceneObject.SetActive(isShown);
    }

    /// <summary>
    /// Deactivating the object leaves the event subscriptions in place, so Show can still be called
    /// to bring it back.
    /// </summary>
    private void Hide() => SceneObject.SetActive(false);

    private void Show() => SceneObject.SetActive(true);

    private void Build()
    {
        if (!GameDatabase.IsExamination)
            Add(topBannerTemplate);
        // A ranking without index details gets no section, not even a title.
        if (rankingData.HasIndexDetails(RankingId.Season))
        {
            AddSeasonBackground();
            AddLeaders(RankingType.Season, RankingId.Season, RankingPointType.RatingPoint);
        }

        if (rankingData.HasIndexDetails(RankingId.Individual))
            AddLeaders(RankingType.Monthly, RankingId.Individual, RankingPointType.BattlePoint);
        AddWinners(RankingType.Weekly, weeklyRankings, id => $"{RankingInfo.RankingTypeName(id)} : {Top100}");
        AddWinners(RankingType.Daily, [RankingId.Daily], _ => Top100);
        Add(footerTemplate);
        FinishLoading();
    }

    private void AddSeasonBackground()
    {
        // The background has to span the title, button and podium that AddLeaders adds next, so
        // their template heights are summed: 60, 80 and 200 would give 340, less the overlap of
        // 10, so 330. Only the first child of the copy is resized.
        var height = new Component[] { topItemTitleTemplate, topItemButtonTemplate, topItemTemplate }.Sum(part => part.Transform.SizeDelta.Y);
        seasonBackgroundTemplate.Copy(parent).Children.FirstOrDefault()?.Transform.SetSizeY(height - SeasonOverlap);
    }

    /// <summary>A section with the first few of one ranking.</summary>
    private void AddLeaders(RankingType type, RankingId rankingId, RankingPointType points)
    {
        Add(topItemTitleTemplate).Setup(type, points);
        AddButton(rankingId, Top100);
        var leaders = Add(topItemTemplate);
        leaders.SetUserInfo(rankingData.IndexDetails(rankingId), points == RankingPointType.RatingPoint);
        leaders.SetOpenId(rankingData.IndexDetails(rankingId));
        itemSpaceTemplate.Copy(parent);
    }

    /// <summary>A section with the first of each of several rankings.</summary>
    private void AddWinners(RankingType type, RankingId[] rankingIds, Func<RankingId, string> caption)
    {
        // Rankings without details are dropped, and with none left the section is too. One that
        // has details but no first entry keeps its button and gets no row.
        var present = Array.FindAll(rankingIds, rankingData.HasIndexDetails);
        if (present.Length == 0)
            return;
        Add(topItemTitleTemplate).Setup(type, RankingPointType.BattlePoint);
        foreach (var rankingId in present)
        {
            AddButton(rankingId, caption(rankingId));
            if (rankingData.FirstIndexDetail(rankingId) is not { } first)
                continue;
            var row = Add(itemTemplate);
            // The entry leads its ranking, so the place is given as "1", which makes the row
            // choose the first place's board.
            row.ShowEntry(first, "1", rankingId);
            // This row is to stay visible, so its collider is turned off and no longer switches
            // the body.
            row.SetCollision(false);
        }

        // The message appears only if no ranking has a leader: with Gold empty and Silver led
        // there are two buttons, one row and no message.
        if (present.All(rankingId => rankingData.FirstIndexDetail(rankingId) is null))
            itemMessageTemplate.Copy(parent);
        itemSpaceTemplate.Copy(parent);
    }

    private void AddButton(RankingId rankingId, string caption)
    {
        var button = Add(topItemButtonTemplate);
        button.SetRankingId(rankingId);
        button.buttonTitle.Text = caption;
    }

    /// <summary>
    /// Clones land under parent, so the order of the calls is the order in which the page is put
    /// together.
    /// </summary>
    private T Add<T>(T template)
        where T : Component
        => GameUtility.MakeClone(template, parent.Transform)!;
}
