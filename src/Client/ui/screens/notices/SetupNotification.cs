using Engine;

namespace Brannock.Notification;

/// <summary>Shows notices that have fallen due, one after the other, on a banner over everything else. What the player has come back to is old news.</summary>
public sealed partial class SetupNotification : Component
{
    private const float FadeSeconds = 0.3f;
    private const float ShowSeconds = 4;

    private readonly Queue<Notice> waiting = new();

    [Fill]
    private OpacityGroup banner;

    [Fill]
    private Label titleText;

    [Fill]
    private Label bodyText;

    /// <summary>Sets how many notices count as not yet seen; only 0 means anything here.</summary>
    public void BadgeClear(int count)
    {
        if (count == 0)
            Notices.ClearDue();
    }

    protected override void OnCreated() => banner.SceneObject.SetActive(false);

    protected override void OnStarted()
    {
        BadgeClear(0);
        Notices.FellDue.Add(Show);
    }

    protected override void OnApplicationPause(bool isPaused)
    {
        if (isPaused)
        {
            Log.Info("applicationWillResignActive or onPause");
            return;
        }

        BadgeClear(0);
        Log.Info("applicationDidBecomeActive or onResume");
    }

    protected override void OnDestroyed() => Notices.FellDue.Remove(Show);

    private void Show(Notice notice)
    {
        Log.Info($"[SetupNotification]: {notice.Title}: {notice.Text}");
        waiting.Enqueue(notice);
        if (waiting.Count == 1)
            ShowNext();
    }

    private void ShowNext()
    {
        var notice = waiting.Peek();
        titleText.Text = notice.Title;
        bodyText.Text = notice.Text;
        banner.SceneObject.SetActive(true);
        banner.Opacity = 0;
        new Sequence()
            .Then(banner.FadeTo(1, FadeSeconds))
            .ThenWait(ShowSeconds)
            .Then(banner.FadeTo(0, FadeSeconds))
            .OnEnd(() =>
            {
                waiting.Dequeue();
                banner.SceneObject.SetActive(false);
                if (waiting.Count > 0)
                    ShowNext();
            });
    }
}
