using System.Numerics;
using Brannock.AdvScroll;
using Engine;
using Requests;

namespace Game.Battle;

/// <summary>Shows the log with its newest line at the bottom. Rows are made in batches, as the player scrolls near an end of those that there are.</summary>
public sealed class BattleLogScroller : Component
{
    private readonly BattleLogBuffer battleLogBuffer = new();

    [Fill] private ScrollView view;
    [Fill] private BattleLogObject logObjectPrefab;
    [Fill] private EmptyMessageObject emptyMessageObject;

    /// <summary>The positions that count as near the top and near the bottom.</summary>
    [Fill] private float overScrollMaxTh = 0.9f, overScrollMinTh = 0.2f;
    [Fill] private int loadNumMessages = 30;

    /// <summary>A shorter log always shows its new lines; a longer one only where the player is reading its end.</summary>
    [Fill] private int refreshLoadThreshold = 30;

    private IReadOnlyList<BattleLogData> logList = [];

    private bool IsNearBottom => view.VerticalPosition < overScrollMinTh;

    public void Initialize(IReadOnlyList<BattleLogData> lines)
    {
        logList = lines;
        emptyMessageObject.Refresh(lines.Count == 0);
        AddOlderRows();
        ScrollToBottom();
        view.Changed.Add(position =>
        {
            if (position.Y >= overScrollMaxTh)
                LoadOlder();
            else if (IsNearBottom)
                LoadNewer();
        });
    }

    /// <summary>The log has grown.</summary>
    public void Refresh(IReadOnlyList<BattleLogData> lines)
    {
        logList = lines;
        emptyMessageObject.Refresh(lines.Count == 0);
        if (lines.Count < refreshLoadThreshold || IsNearBottom)
            LoadNewer();
    }

    private void LoadNewer()
    {
        var newest = battleLogBuffer.HasBuffer ? battleLogBuffer.Last.Index : int.MinValue;
        if (AddRows(logList.Where(line => line.Index > newest).OrderBy(line => line.Index), isOnTop: false))
            ScrollToBottom();
    }

    /// <summary>The rows that are seen stay where they are, also under a finger that drags them.</summary>
    private void LoadOlder()
    {
        var content = view.Content!;
        var heightBefore = content.Transform.Rect.Height;
        if (!AddOlderRows())
            return;
        Layout.ForceNow(content);
        var growth = new Vector2(0, content.Transform.Rect.Height - heightBefore);
        content.Transform.AnchoredPosition += growth;
        view.DragStartPosition += growth;
        view.Velocity /= 2;
    }

    private bool AddOlderRows()
    {
        var oldest = battleLogBuffer.HasBuffer ? battleLogBuffer.First.Index : int.MaxValue;
        return AddRows(logList.Where(line => line.Index < oldest).OrderByDescending(line => line.Index), isOnTop: true);
    }

    /// <summary>After a resumed connection a line may have come twice.</summary>
    private bool AddRows(IEnumerable<BattleLogData> lines, bool isOnTop)
    {
        var batch = lines.DistinctBy(line => line.Index).Take(loadNumMessages).ToList();
        foreach (var line in batch)
        {
            var row = GameUtility.MakeClone(logObjectPrefab, view.Content!.Transform, index: isOnTop ? 0 : null)!;
            row.Initialized(line);
            battleLogBuffer.Add(row);
        }

        return batch.Count > 0;
    }

    private void ScrollToBottom()
    {
        Layout.ForceNow(view.Content!);
        view.StopMovement();
        view.VerticalPosition = 0;
    }
}
