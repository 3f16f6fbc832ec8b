/*
 * Looks a history up by its manager or by that manager's type; the first match in list order wins,
 * and null means that none fits.
 */
using Brannock.Utility;
using Engine;

namespace Brannock.ScreenManagement;

/// <summary>Holds the histories of all managers that have one.</summary>
public sealed class ScreenHistoryManager : Component
{
    private static readonly SoleInstance<ScreenHistoryManager> instance = new("[ScreenHistoryManager]: Multiple instances detected!");

    [Fill]
    private List<ScreenHistory> screenHistoryList = [];

    public static ScreenHistoryManager? Instance => instance.Current;

    public ScreenHistory? GetScreenHistory(ScreenManager manager) => screenHistoryList.Find(history => history.HasScreenManager(manager));

    /// <summary>
    /// Reads the type through each history's ScreenManager, so one without a manager ahead of the
    /// match would throw.
    /// </summary>
    public ScreenHistory? GetScreenHistory(HistoryType type) => screenHistoryList.Find(history => history.ScreenManager.HistoryType == type);

    protected override void OnCreated() => instance.TryBecome(this);
}
