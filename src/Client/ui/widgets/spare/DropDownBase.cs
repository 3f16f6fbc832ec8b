/*
 * Wraps a DropDown and passes on the index of each choice. When valueChanged is set, onSetupOnce
 * hooks onValueChanged to the control, and that method raises OnValueChangeEvent. Subclasses that
 * override onValueChanged must call the base, or the event stays silent.
 */
using Engine;

namespace Brannock.UI;

/// <summary>The game's drop-down list; it tells the index of the choice.</summary>
public class DropDownBase : UIBase, IUIController
{
    [Fill]
    protected DropDown? dropDown;

    [Fill]
    private bool valueChanged = true;

    public event Action<int>? OnValueChangeEvent;

    public Transform RectTransform => Transform;

    /// <summary>
    /// Searched for on first use while the field is null, so it can be reached before onSetup has
    /// run.
    /// </summary>
    public DropDown Dropdown => dropDown ??= GetComponentBelow<DropDown>(true)!;

    public void SetOptionData(IEnumerable<string> options) => Dropdown.Options = [.. options];

    public void SetValueChanged(Action<int>? callback)
    {
        // Adds to the callbacks already there rather than replacing them; null changes nothing.
        if (callback is not null)
            Dropdown.Changed.Add(callback);
    }

    public void ToggleInteractable(bool intaractable) => Dropdown.Interactable = intaractable;

    public void Enable() => Dropdown.Enabled = Dropdown.Interactable = true;

    public void Disable() => Dropdown.Enabled = false;

    protected override void onSetup()
    {
        if (!dropDown.Exists())
            dropDown = GetComponent<DropDown>();
    }

    protected override void onSetupOnce()
    {
        if (valueChanged)
            SetValueChanged(onValueChanged);
    }

    protected virtual void onValueChanged(int value) => OnValueChangeEvent?.Invoke(value);
}
