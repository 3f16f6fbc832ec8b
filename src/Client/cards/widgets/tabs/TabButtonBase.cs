using Brannock.UI;
using Engine;

namespace Game.CardTab;

/// <summary>The toggle of one page in a <see cref="TabButtonGroup"/>.</summary>
public class TabButtonBase : Component
{
    public event Action<bool, TabButtonBase>? OnValueChangeEvent;

    [Fill]
    public ToggleBase ToggleBase { get; private set; }

    public virtual void OnInitialize() => ToggleBase.OnValueChangeEvent += value =>
    {
        OnValueChangeUpdate(value);
        OnValueChangeEvent?.Invoke(value, this);
    };

    public virtual void SetEnable(bool value) => ToggleBase.SetEnable(value);

    public virtual void SetDisable(bool value) => ToggleBase.SetDisable(value);

    /// <summary>Whether the tab takes touches; it looks the same either way.</summary>
    public virtual void SetRaycastOn(bool value)
    {
        foreach (var graphic in ToggleBase.GetComponentsBelow<Graphic>(true))
            graphic.TakesTouches = value;
    }

    public virtual void SetRaycastOff(bool value) => SetRaycastOn(!value);

    public void SetGroup(ToggleGroup group) => ToggleBase.SetToggleGroup(group);

    /// <param name="forceUpdate">Whether listeners hear of the value even if it is the old one.</param>
    public void SetOn(bool value, bool forceUpdate)
    {
        ToggleBase.SetToggleValue(value);
        if (forceUpdate)
            InvokeValueChangeEvent(value);
    }

    public void InvokeValueChangeEvent(bool value) => ToggleBase.Toggle.Changed.Raise(value);

    protected virtual void OnValueChangeUpdate(bool value)
    {
    }
}
