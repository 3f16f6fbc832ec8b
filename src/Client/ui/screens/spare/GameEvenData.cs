using Engine;

namespace Game.BkEvent;

/// <summary>What shows only while an event is on, and what must not show without it.</summary>
[Fill]
public class GameEvenData
{
    public string Key { get; set; } = "";

    /// <summary>Switched on when the event is on.</summary>
    public List<SceneObject> ShowObjectList { get; set; } = [];

    /// <summary>Switched off when it is not.</summary>
    public List<SceneObject> HideObjectList { get; set; } = [];

    public bool IsActive => Key == GameBkEventManager.Key;

    public void Update()
    {
        if (IsActive)
            Show();
        else
            Hide();
    }

    public void Show() => ShowObjectList.ForEach(thing => thing.SetActive(true));

    public void Hide() => HideObjectList.ForEach(thing => thing.SetActive(false));
}
