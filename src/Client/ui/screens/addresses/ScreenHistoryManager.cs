using Engine;

namespace Brannock.ScreenManagement;

/// <summary>Holds the histories of all managers that have one.</summary>
public sealed class ScreenHistoryManager : Component
{
    private static ScreenHistoryManager? instance;

    [Fill]
    private List<ScreenHistory> screenHistoryList = [];

    public static ScreenHistoryManager? Instance => instance.Exists() ? instance : null;

    public ScreenHistory? GetScreenHistory(ScreenManager manager) => screenHistoryList.Find(history => history.HasScreenManager(manager));

    public ScreenHistory? GetScreenHistory(HistoryType type) => screenHistoryList.Find(history => history.ScreenManager.HistoryType == type);

    protected override void OnCreated()
    {
        if (Instance is null)
            instance = this;
        else
            Log.Error("[ScreenHistoryManager]: Multiple instances detected!");
    }
}
