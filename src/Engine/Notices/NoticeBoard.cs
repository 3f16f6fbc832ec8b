/*
 * Keeps scheduled notices sorted by time and moves them to the due list in a step of each frame.
 * RaiseDue looks only at the head, so Insert must keep that order.
 */
namespace Engine;

/// <summary>The notices of one stage.</summary>
internal sealed class NoticeBoard
{
    private readonly TimeProvider time;

    public NoticeBoard(Stage stage)
    {
        time = stage.Clock.Provider;
        stage.AddStep(FramePhase.Arrivals, RaiseDue);
    }

    public EventList<Notice> FellDue { get; } = new();

    public List<Notice> Scheduled { get; } = [];

    public List<Notice> Due { get; } = [];

    public Notice Add(string title, string text, TimeSpan delay, NoticeRepeat repeat)
    {
        var notice = new Notice(title, text, time.GetLocalNow() + delay, repeat);
        Insert(notice);
        return notice;
    }

    public void Remove(Notice notice)
    {
        Scheduled.Remove(notice);
        Due.Remove(notice);
    }

    private void RaiseDue()
    {
        while (Scheduled.Count > 0 && Scheduled[0].Time <= time.GetLocalNow())
        {
            var notice = Scheduled[0];
            Scheduled.RemoveAt(0);
            if (notice.Repeat != NoticeRepeat.None)
            {
                // Must happen while the notice is off the list, as its sort key changes. Missed
                // repetitions merge: a daily one from Monday 9:00, seen Wednesday 10:00, is raised
                // once and returns Thursday 9:00.
                notice.MoveBeyond(time.GetLocalNow());
                Insert(notice);
            }

            // A repeating notice that is still due moves to the end instead of appearing twice.
            Due.Remove(notice);
            Due.Add(notice);
            FellDue.Raise(notice);
        }
    }

    private void Insert(Notice notice)
    {
        var later = Scheduled.FindIndex(other => other.Time > notice.Time);
        Scheduled.Insert(later < 0 ? Scheduled.Count : later, notice);
    }
}
