using Engine;

namespace Brannock.ScreenManagement;

/// <summary>The addresses of the screens that a manager has shown; the last one is that of the present screen.</summary>
public sealed class ScreenHistory : Component
{
    private readonly List<string> screenHistory = [];

    /// <summary>When there are more, the oldest is forgotten.</summary>
    [Fill]
    public int MaxScreenHistory { get; set; } = 10;

    [Fill]
    public ScreenManager ScreenManager { get; set; }

    public IReadOnlyList<string> ScreenHistoryList => screenHistory;

    public int ScreenHistoryCount => screenHistory.Count;

    public bool HasScreenManager(ScreenManager manager) => ScreenManager == manager;

    /// <summary>Adds an address; what another manager shows is not recorded here.</summary>
    public void AddToHistory(string screenName, ScreenManager manager)
    {
        if (!HasScreenManager(manager))
            return;
        if (screenHistory.Count >= MaxScreenHistory && screenHistory.Count > 0)
            screenHistory.RemoveAt(0);
        screenHistory.Add(screenName);
    }

    /// <summary>The address before the present one; empty when there is none.</summary>
    public string HistoryScreen() => screenHistory.Count < 2 ? "" : screenHistory[^2];

    /// <summary>Forgets the present address and the one before, which is recorded anew when it opens.</summary>
    public void RemoveToHistory() => screenHistory.RemoveRange(screenHistory.Count - 2, 2);
}
