using Engine;

namespace Brannock.UI;

/// <summary>A button of a <see cref="ToggleButtonGroup"/>, built around a toggle.</summary>
public abstract class ToggleButtonBase : Component
{
    [Fill]
    protected BaseObject baseObjects = new();

    public abstract int Index { get; }

    public ToggleBase ToggleBase => baseObjects.ToggleBase;

    public abstract void SetIndex(int value);

    /// <summary>Switches the button; with <paramref name="forceUpdate"/> its listeners hear of the value even if it is the old one.</summary>
    public void SetOn(bool value, bool forceUpdate)
    {
        ToggleBase.SetToggleValue(value);
        if (forceUpdate)
            InvokeValueChangeEvent(value);
    }

    public void InvokeValueChangeEvent(bool value) => ToggleBase.Toggle.Changed.Raise(value);

    public void SetGroup(ToggleGroup? group) => ToggleBase.SetToggleGroup(group);

    public void SetActive(bool value) => SceneObject.SetActive(value);

    public void ToggleInteractable(bool value) => ToggleBase.ToggleInteractable(value);

    /// <summary>The parts of the button.</summary>
    [Fill]
    public sealed class BaseObject
    {
        public ToggleBase ToggleBase { get; set; }
    }
}
