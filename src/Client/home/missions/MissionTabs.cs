using Engine;

/// <summary>The three tabs of the missions. It tells of a tab only when that is another than the last.</summary>
public sealed class MissionTabs : Component
{
    [Fill] private Toggle dailyToggle;

    /// <summary>Shows the total missions.</summary>
    [Fill] private Toggle mainToggle;

    [Fill] private Toggle eventToggle;
    private Toggle? currentToggle;

    public static event Action? Delegate_OnSwapDailyTab;

    public static event Action? Delegate_OnSwapMainTab;

    public static event Action? Delegate_OnSwapEventTab;

    public void OnClickDailyToggle(bool isOn) => Swap(isOn, dailyToggle, Delegate_OnSwapDailyTab);

    public void OnClickMainToggle(bool isOn) => Swap(isOn, mainToggle, Delegate_OnSwapMainTab);

    public void OnClickEventToggle(bool isOn) => Swap(isOn, eventToggle, Delegate_OnSwapEventTab);

    private void Swap(bool isOn, Toggle toggle, Action? swapped)
    {
        if (!isOn || toggle == currentToggle)
            return;
        currentToggle = toggle;
        swapped?.Invoke();
    }
}
