/*
 * Fetches the rookie terms and shows a podium for each, or a message when no term has an entry.
 * StartLoading sends the request, Show chooses between the two bodies and keeps the terms in
 * listed, and OnStarted hands these to TimeSlices to be added one by one. The static events tell
 * the page underneath when the list has opened and when it is about to close.
 */
using Brannock.ScreenManagement;
using Engine;
using Requests.Http;

/// <summary>The leaders among new players: one podium for each term in which they began.</summary>
public sealed class RankingRookieDialog : ScreenBase
{
    private RankingRookieData[] listed = [];

    /// <summary>The list, which covers the screen.</summary>
    [Fill]
    private SceneObject mainBody;

    /// <summary>What is said when there is nothing to list.</summary>
    [Fill]
    private SceneObject subBody;

    [Fill]
    private SceneObject parent;

    [Fill]
    private SceneObject itemSpaceTemplate;

    [Fill]
    private RankingRookieItemTitle itemTitleTemplate;

    [Fill]
    private RankingTopItem itemTemplate;

    /// <summary>It has opened, and covers what lies under it.</summary>
    public static event Action? DidShowDialog;

    public static event Action? WillCloseDialog;

    public override void StartLoading(ScreenData screenData)
    {
        var rankingData = new RankingData(this);
        rankingData.API_PostRookieIndex(() =>
        {
            // The badge is cleared only after an answer has come; a failed request shows the
            // message and leaves the badge as it was.
            Show(rankingData.RookieData ?? []);
            GameDatabase.Badge.SetBadge(GameBadgeType.RankingRookie, false);
        }, () => Show([]));
    }

    public void OnClickCloseButton()
    {
        // The event goes out first, so that a page that hid itself is active again before this
        // screen closes.
        WillCloseDialog?.Invoke();
        CloseScreen();
    }

    protected override void OnBack() => OnClickCloseButton();

    protected override void OnStarted()
    {
        OnCompletedOpenDialog += OnOpened;
        StartTask(TimeSlices.Each(listed, AddTerm));
    }

    protected override void OnDestroyed() => OnCompletedOpenDialog -= OnOpened;

    private void OnOpened()
    {
        OnCompletedOpenDialog -= OnOpened;
        // The message on its own does not raise the event, so the page underneath stays visible.
        if (mainBody.ActiveSelf)
            DidShowDialog?.Invoke();
    }

    private void Show(RankingRookieData[] terms)
    {
        // One term with entries is enough for the list. Of three terms with 3 entries, 0 entries
        // and null, the first two are listed and the last is dropped.
        var hasRookies = terms.Any(term => term.Rankings is { Count: > 0 });
        mainBody.SetActive(hasRookies);
        subBody.SetActive(!hasRookies);
        listed = hasRookies ? Array.FindAll(terms, term => term.Rankings is not null) : [];
        FinishLoading();
    }

    private void AddTerm(RankingRookieData term)
    {
        GameUtility.MakeClone(itemTitleTemplate, parent.Transform)!.Setup(term.BeginDate, term.EndDate);
        var leaders = GameUtility.MakeClone(itemTemplate, parent.Transform)!;
        leaders.SetUserInfo(term.Rankings, false);
        leaders.SetOpenId(term.Rankings);
        itemSpaceTemplate.Copy(parent);
    }
}
