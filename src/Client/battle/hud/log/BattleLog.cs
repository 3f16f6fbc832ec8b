using Requests;

namespace Game.Battle;

/// <summary>The lines that the server has written about a battle, in the order of their arrival.</summary>
public sealed class BattleLog
{
    private readonly List<BattleLogData> logList = [];

    public event Action? Updated;

    public IReadOnlyList<BattleLogData> LogList => logList;

    public void AddLog(BattleLogData line) => AddRange([line]);

    public void AddRange(IEnumerable<BattleLogData> lines)
    {
        logList.AddRange(lines);
        Updated?.Invoke();
    }

    /// <summary>Drops every listener.</summary>
    public void RemoveUpdated() => Updated = null;
}
