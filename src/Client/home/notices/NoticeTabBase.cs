/*
 * Lists notices by falling SortId, counts the unread ones and reports to the server those that the
 * player reads. OnInitialize builds the rows and has to come before a refresh, which only redraws
 * them. A tap opens the notice's page, closing it posts the read request, and the callback of that
 * request marks the notice, sets IsUpdate for NoticeDialog and redraws.
 */
using Brannock.AdvScroll;
using Brannock.WebviewManagement;
using Engine;
using Requests.Http;

namespace Game.Notice;

/// <summary>The notices of one type, with the number of unread ones. A notice is read once its page has been closed.</summary>
public abstract class NoticeTabBase : Component
{
    [Fill] private NoticeScrollView ScrollView;
    [Fill] private Label UnreadCounterText;
    [Fill] private EmptyMessageObject emptyMessageObject;
    private List<NoticeData> noticeDatas = [];

    /// <summary>Whether one of its notices has been marked as read.</summary>
    public bool IsUpdate { get; private set; }

    public void OnInitialize(List<NoticeData> noticeDatas)
    {
        this.noticeDatas = Sorted(noticeDatas);
        ScrollView.Initialize(AdvScrollUtility.GetScrollData(this.noticeDatas));
        ScrollView.OnItemClicked += ScrollView_OnItemClicked;
        emptyMessageObject.Refresh(noticeDatas.Count == 0);
        updateUnreadCounter();
    }

    /// <summary>Shows other notices in the rows that there are.</summary>
    public void OnRefreshScrollItems(List<NoticeData> noticeDatas)
    {
        this.noticeDatas = Sorted(noticeDatas);
        OnRefreshScrollItems();
    }

    public void OnRefreshScrollItems()
    {
        ScrollView.Refresh(AdvScrollUtility.GetScrollData(noticeDatas));
        updateUnreadCounter();
    }

    public void SetActive(bool value) => SceneObject.SetActive(value);

    /// <summary>
    /// Builds a new list, so the caller's keeps its order. The sort is stable: notices with equal
    /// SortId stay in the order they came in.
    /// </summary>
    private static List<NoticeData> Sorted(List<NoticeData> notices) => [.. notices.OrderByDescending(notice => notice.SortId)];

    private void updateUnreadCounter()
    {
        var unread = noticeDatas.Count(notice => notice.Unread);
        // With none unread the counter's parent is hidden, so the "0" written next is not seen.
        UnreadCounterText.SceneObject.Parent!.SetActive(unread > 0);
        UnreadCounterText.Text = $"{unread}";
    }

    private void ScrollView_OnItemClicked(NoticeData notice)
    {
        // A notice without an address opens no page, so a tap on it neither posts nor marks
        // anything.
        if (!string.IsNullOrEmpty(notice.WebViewURL))
            WebViewManager.Instance?.DisplayWebpage(notice.WebViewURL, () => postReadRequest(notice));
    }

    private void postReadRequest(NoticeData notice)
    {
        // Opening a notice again after it was read sends no second request.
        if (!notice.Unread)
            return;
        new ApiCall(GameUrlBuilder.Notice.Read(), new NoticeSentData(notice)).Send(() =>
        {
            notice.Unread = false;
            IsUpdate = true;
            // The answer may come after the tab is gone. The notice and IsUpdate are still set
            // then, but there are no rows left to redraw.
            if (!IsDestroyed)
                OnRefreshScrollItems();
        });
    }
}
