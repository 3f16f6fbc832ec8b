/*
 * StartLoading reads which ranking and term to show, and Request fetches it behind a mask. An
 * answer becomes rankingData, clears the ranking's badge and starts ShowTerm, which fits the
 * number of rows, fills the header and the player's own row, and then fills the list over several
 * frames. The term buttons go through the same Request. Success and failure both pass through
 * EndRequest, which lifts the mask and finishes loading.
 */
using System.Collections;
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.StateManagement;
using Brannock.UI;
using Engine;
using Game.Const;
using Requests.Http;

/// <summary>One ranking, term by term: its first hundred and the player's own place. It is told which one by a <see cref="RankingStateData"/>.</summary>
public sealed class RankingDialog : ScreenBase
{
    private const int MAX_ITEM_COUNT = 100;

    /// <summary>The places before this one show at once; the others when they are scrolled into view.</summary>
    private const int FIRST_ACTIVE_COUNT = 12;

    /// <summary>
    /// In order of place. Rows are kept from term to term, and the list grows and shrinks at its
    /// end.
    /// </summary>
    private readonly List<RankingItem> rankingItemList = [];
    private RankingStateData? stateData;
    /// <summary>
    /// The last request that succeeded. Until there is one it is null, and the term and rules
    /// buttons do nothing.
    /// </summary>
    private RankingData? rankingData;
    private RankingItem? playerItem;
    /// <summary>
    /// The running ShowTerm. There must be only one, since two would resize and fill the same rows.
    /// </summary>
    private Routine? listing;

    [Fill]
    private Label rankingTitle;

    [Fill]
    private Label rankingTerm;

    /// <summary>Leads to the rewards.</summary>
    [Fill]
    private ButtonBase regulationButton;

    [Fill]
    private ButtonBase nextTermButton;

    [Fill]
    private ButtonBase previousTermButton;

    [Fill]
    private GameTweenFading blockingMask;

    [Fill]
    private RankingItem rankingItemTemplate;

    [Fill]
    private RankingGuildItem rankingGuildItemTemplate;

    [Fill]
    private SceneObject userParent;

    [Fill]
    private SceneObject playerParent;

    [Fill]
    private ScrollView scrollRect;

    /// <summary>Rows show their content only while they overlap it.</summary>
    [Fill]
    private RectArea collisionArea;

    [Fill]
    private SceneObject? guildButton;

    [Fill]
    private SceneObject? guildEventButton;

    [Fill]
    private EmptyMessageObject emptyMessageObject;

    /// <summary>It has opened, and covers what lies under it.</summary>
    public static event Action? DidShowDialog;

    public static event Action? WillCloseDialog;

    private RankingId ShownId => stateData?.RankingId ?? RankingId.None;

    private RankingItem RowTemplate => ShownId == RankingId.Guild ? rankingGuildItemTemplate : rankingItemTemplate;

    /// <summary>Shows a ranking over everything else; without a term's id, the present term.</summary>
    public static void Open(RankingId rankingId, string? termId = null) =>
        ScreenManager.Main?.DisplayDialog(DialogConst.RANKING_DIALOG, new RankingStateData(rankingId, termId).ScreenData(), ScreenOption.OnScreen);

    /// <summary>A term's begin and end by the device's clock; null when one of them is no time.</summary>
    public static string? TermText(string? begin, string? end) =>
        ServerTime.Parse(begin) is { } from && ServerTime.Parse(end) is { } to ? Localization.Format("Ranking/Ranking23", TimeText(from), TimeText(to)) : null;

    public override void StartLoading(ScreenData screenData)
    {
        stateData = screenData.GetValue<RankingStateData>("StateData");
        // Without state there is no ranking to ask for, so loading ends at once.
        if (stateData is null)
            FinishLoading();
        else
            Request(stateData.TermId);
    }

    public void OnClickNextButton() => ChangeTerm(rankingData?.DetailData?.NextTermId);

    public void OnClickPreviousButton() => ChangeTerm(rankingData?.DetailData?.PreviousTermId);

    public void OnClickRegulationButton()
    {
        if (rankingData?.DetailData is not { } details)
            return;
        var rules = new RankingRegulationDialog.RegulationStateData(ShownId, details.Rewards);
        ScreenManager.Main?.DisplayDialog(DialogConst.RANKING_REGULATION_DIALOG, rules.ScreenData(), ScreenOption.OnScreen);
    }

    public void OnClickCloseButton()
    {
        collisionArea.Enabled = false;
        WillCloseDialog?.Invoke();
        CloseScreen();
        // Opening a maniac ranking removed the maniac dialog, so closing it brings that dialog
        // back.
        if (RankingInfo.IsManiac(ShownId))
            ScreenManager.Main?.DisplayDialog(DialogConst.RANKING_MANIAC_DIALOG, new RankingManiacDialog.RankingManiacStateData(true).ScreenData(), ScreenOption.OnScreen);
    }

    protected override void OnBack() => OnClickCloseButton();

    protected override void OnStarted() => OnCompletedOpenDialog += OnOpened;

    protected override void OnDestroyed()
    {
        // OnOpened has already taken itself off if the dialog got as far as opening; removing it
        // again does no harm.
        OnCompletedOpenDialog -= OnOpened;
        // The task runs on GameEngine.Instance and not on this dialog, so it has to be stopped
        // here or it would go on with destroyed rows.
        listing?.Stop();
    }

    private static string TimeText(DateTime serverTime)
    {
        var time = ServerTime.Local(serverTime);
        return Localization.Format("Ranking/RankingTime", time.Year, time.Month, time.Day, time.Hour, time.Minute, time.Second);
    }

    private void OnOpened()
    {
        OnCompletedOpenDialog -= OnOpened;
        DidShowDialog?.Invoke();
        if (RankingInfo.IsManiac(ShownId))
            RankingManiacDialog.RemoveCurrentDialog();
    }

    private void ChangeTerm(string? termId)
    {
        // An empty id would ask for the present term, so a missing neighbour must not get as far
        // as Request.
        if (!string.IsNullOrEmpty(termId))
            Request(termId);
    }

    /// <summary>The term that is shown stays until another one has arrived, so that a failure leaves its buttons working.</summary>
    private void Request(string? termId)
    {
        blockingMask.SceneObject.SetActive(true);
        blockingMask.FadeInFromNow();
        var request = new RankingData(this);
        request.API_PostDetail(ShownId, termId, () =>
        {
            rankingData = request;
            GameDatabase.Badge.SetBadge(RankingInfo.BadgeOf(ShownId), false);
            listing?.Stop();

            // While it loads the dialog is inactive, and would run no task of its own.
            listing = GameEngine.Instance?.StartTask(ShowTerm(request.DetailData!));
        }, EndRequest);
    }

    /// <summary>
    /// Serves as the failure callback and as a step of ShowTerm. After a failed first request
    /// rankingData is still null, which hides both term buttons.
    /// </summary>
    private void EndRequest()
    {
        rankingTitle.Text = RankingInfo.RankingTypeName(ShownId);
        nextTermButton.Show(!string.IsNullOrEmpty(rankingData?.DetailData?.NextTermId));
        previousTermButton.Show(!string.IsNullOrEmpty(rankingData?.DetailData?.PreviousTermId));
        // The mask is switched off only when the fade has ended, or the fade would not be seen.
        blockingMask.FadeOut(() => blockingMask.SceneObject.SetActive(false));
        FinishLoading();
    }

    private IEnumerator ShowTerm(RankingDetailData details)
    {
        var entries = details.Rankings?.Take(MAX_ITEM_COUNT).ToList() ?? [];
        emptyMessageObject.Refresh(entries.Count == 0);
        // The difference is taken once, before the first step, and each step changes one row: 100
        // rows for 40 entries make 60 removals, 12 rows for 100 entries make 88 additions.
        yield return TimeSlices.Each(Enumerable.Range(0, Math.Abs(entries.Count - rankingItemList.Count)), _ => AddOrRemoveRow(entries.Count));

        scrollRect.StopMovement();
        scrollRect.VerticalPosition = 1;
        guildButton?.SetActive(ShownId != RankingId.Guild);
        guildEventButton?.SetActive(ShownId == RankingId.Guild);
        regulationButton.Show(details.Rewards is { Length: > 0 });
        // If either date can't be read, the text that stands there is kept.
        rankingTerm.Text = TermText(details.BeginDate, details.EndDate) ?? rankingTerm.Text;
        ShowOwnRow(details.Myself);
        // Comes before the list is filled, so the dialog is released while the remaining slices
        // still run.
        EndRequest();
        yield return null;
        // Both sequences have the same length by now; each entry's key is its place and its value
        // the player or guild shown.
        yield return TimeSlices.Each(entries.Zip(rankingItemList), pair => ShowRow(pair.Second, pair.First.Key, pair.First.Value));
    }

    private void AddOrRemoveRow(int wanted)
    {
        if (rankingItemList.Count > wanted)
        {
            rankingItemList[^1].SceneObject.Destroy();
            rankingItemList.RemoveAt(rankingItemList.Count - 1);
            return;
        }

        var row = GameUtility.MakeClone(RowTemplate, userParent.Transform)!;
        // Stays inactive until ShowRow has filled it. ShowRow also tells a new row from a kept one
        // by this.
        row.SceneObject.SetActive(false);
        rankingItemList.Add(row);
    }

    /// <summary>
    /// Builds the row from the local player's data; only the points, the place and a guild's name
    /// come from the answer. With no own entry in it, the row shows 0 points and the place -1, and
    /// in the guild ranking the "no guild" text.
    /// </summary>
    private void ShowOwnRow(RankingDetailData.RankingMyself? myself)
    {
        var player = GameDatabase.Player;
        var entry = new RankingDetail
        {
            OpenId = player.OpenID,
            Name = ShownId == RankingId.Guild ? myself?.Name ?? Localization.Get("Ranking/no_guild") : player.Name,
            Level = player.Level,
            PlateId = player.PlateId,
            Rank = new RankingRank { Grade = player.RankGrade, Level = player.RankLevel },
            Point = myself?.Point ?? 0,
        };
        playerItem ??= GameUtility.MakeClone(RowTemplate, playerParent.Transform)!;
        // The own row has a parent apart from the list, so it takes no part in the overlap test
        // that shows and hides the list's rows.
        playerItem.SetCollision(false);
        playerItem.ShowEntry(entry, $"{myself?.Position ?? -1}", ShownId);
    }

    private void ShowRow(RankingItem row, string place, RankingDetail? entry)
    {
        row.ShowEntry(entry, place, ShownId);

        // A row that stays from the term before is in view or not, and hears nothing until that changes.
        if (row.SceneObject.ActiveSelf)
            return;
        row.SetItemActive(true);
        // Place 11 shows its content at once, while place 12 waits until it is scrolled into view.
        row.BodyEnabled(row.rankNo < FIRST_ACTIVE_COUNT);
    }

    /// <summary>Which ranking and term the dialog begins with.</summary>
    public sealed class RankingStateData(RankingId rankingId, string? termId) : StateData
    {
        public RankingId RankingId { get; } = rankingId;

        /// <summary>Empty for the present term.</summary>
        public string? TermId { get; } = termId;

        public RankingType Type { get; set; }

        /// <summary>
        /// The key must match the one that StartLoading reads.
        /// </summary>
        public ScreenData ScreenData() => Brannock.ScreenManagement.ScreenData.Of(("StateData", this));
    }
}
