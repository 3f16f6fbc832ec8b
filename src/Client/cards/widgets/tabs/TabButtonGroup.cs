using Engine;

namespace Game.CardTab;

/// <summary>Tabs of which one is on: at first the one that the template says.</summary>
public sealed class TabButtonGroup : Component
{
    /// <summary>Holds the tabs; else the group's own object does.</summary>
    [Fill]
    public SceneObject? TabButtonTransform;

    [Fill]
    private List<TabButtonBase> tabButtons = [];

    /// <summary>Tells the tab that has turned on.</summary>
    public event Action<TabButtonBase>? OnValueChangeEvent;

    public void Initialize()
    {
        var holder = TabButtonTransform ?? SceneObject;
        var group = holder.GetComponent<ToggleGroup>() ?? holder.AddComponent<ToggleGroup>();
        foreach (var button in tabButtons)
        {
            button.OnInitialize();
            button.SetGroup(group);
            button.OnValueChangeEvent += (isOn, sender) =>
            {
                if (isOn)
                    OnValueChangeEvent?.Invoke(sender);
            };
        }
    }

    public void SetOn(int index, bool value, bool forceUpdate) => tabButtons[index].SetOn(value, forceUpdate);

    /// <summary>The tab ignores touches, but keeps its look.</summary>
    public void SetDisable(int index) => tabButtons[index].SetRaycastOff(true);

    public void SetDisableAll() => tabButtons.ForEach(button => button.SetRaycastOff(true));

    public void SetEnable(int index) => tabButtons[index].SetRaycastOn(true);

    public void SetEnableAll() => tabButtons.ForEach(button => button.SetRaycastOn(true));

    public void InvokeValueChangeEvent(int index, bool value) => tabButtons[index].InvokeValueChangeEvent(value);
}
