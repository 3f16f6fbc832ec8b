using Engine;

namespace Brannock.UI;

/// <summary>Binds the toggles below it together and tells which one has turned on. The first one is on when the group starts.</summary>
public class ToggleGroupBase : UIBase
{
    [Fill]
    protected ToggleGroup? toggleGroup;

    protected List<ToggleBase> toggles = [];

    /// <summary>The group has started with its first toggle on.</summary>
    public event Action? OnSetupCompleted;

    public event Action<ToggleBase>? OnActiveToggleChanged;

    /// <summary>The player has touched a toggle. It is on now, and may have been before.</summary>
    public event Action<ToggleBase>? OnActiveToggleTouched;

    public ToggleGroup? ToggleGroup => toggleGroup;

    public List<ToggleBase> Toggles => toggles;

    /// <summary>Turns a toggle on; none where there is none of that index.</summary>
    /// <param name="index">Which one.</param>
    /// <param name="refresh">Whether all are turned off first, so that the toggle tells its turning on in any case.</param>
    public void SetToggleOn(int index, bool refresh)
    {
        if (refresh)
            SetAllTogglesOff();
        if (index >= 0 && index < toggles.Count)
            toggles[index].SetToggleValue(true);
    }

    /// <summary>Takes other toggles in place of the present ones.</summary>
    public void RegisterToggles(List<ToggleBase> list, int defaultIndex, bool refresh)
    {
        toggles = list;
        SetToggleOn(defaultIndex, refresh);
        initializeToggleGroupEvent();
    }

    public void SetAllTogglesOff()
    {
        foreach (var toggle in toggles)
            toggle.SetToggleValue(false);
    }

    public void AllEnable()
    {
        foreach (var toggle in toggles)
            toggle.SetEnable(true);
    }

    public void AllDisable()
    {
        foreach (var toggle in toggles)
            toggle.SetDisable(true);
    }

    /// <summary>The toggles that are on when the sequence is read.</summary>
    public IEnumerable<ToggleBase> ActiveToggles() => toggles.Where(toggle => toggle.IsOn);

    protected override void onSetup()
    {
        if (!toggleGroup.Exists())
            toggleGroup = GetComponent<ToggleGroup>();
        setDefaultComponent();
    }

    protected override void onInitialize() => toggles = GetComponentsBelow<ToggleBase>();

    protected override void onStart()
    {
        SetToggleOn(0, true);
        initializeToggleGroupEvent();
        OnSetupCompleted?.Invoke();
    }

    /// <summary>Finds further parts of a group of another kind.</summary>
    protected virtual void setDefaultComponent()
    {
    }

    private void initializeToggleGroupEvent()
    {
        foreach (var toggle in toggles)
        {
            toggle.SetToggleGroup(toggleGroup);
            toggle.SetValueChangedCallback(isOn =>
            {
                if (isOn)
                    OnActiveToggleChanged?.Invoke(toggle);
            });
            toggle.Toggle.Clicked.Add(() => OnActiveToggleTouched?.Invoke(toggle));
        }
    }
}
