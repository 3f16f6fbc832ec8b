using Engine;

namespace Game.BkEvent;

/// <summary>Shows and hides objects of a scene by the event that is on.</summary>
public sealed class GameBkEventUpdateObject : Component
{
    [Fill]
    private List<GameEvenData> eventDataList = [];

    public void UpdateObjects()
    {
        if (eventDataList.Count == 0)
            return;
        if (!eventDataList.Exists(entry => entry.IsActive))
        {
            GameLog.Output("event keyが設定されていません。GameEventManagerで設定してください");
            return;
        }

        eventDataList.ForEach(entry => entry.Update());
    }

    protected override void OnStarted() => UpdateObjects();
}
