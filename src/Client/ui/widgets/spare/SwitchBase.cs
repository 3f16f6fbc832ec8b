/*
 * Keeps a toggle and its label in step: SetSwitchValue sets the toggle, then ShowValue picks the
 * on or off text from the toggle's own state. A change made on the toggle itself arrives through
 * its Changed listeners and onValueChanged, which leads to the same place. The label is found in
 * onSetup, so text can be set only after that.
 */
using Engine;

namespace Brannock.UI;

/// <summary>A toggle that says in words whether it is on.</summary>
public class SwitchBase : UIBase, IUIController
{
    [Fill]
    protected Toggle? m_Switch;

    protected Label? textComponent;

    [Fill]
    private string textOn = "ON";

    [Fill]
    private string textOFF = "OFF";

    [Fill]
    private bool valueChanged = true;

    private Toggle Switch => m_Switch ??= GetComponent<Toggle>()!;

    public void SetText(string text) => textComponent!.Text = text;

    public void DoSwitch() => SetSwitchValue(!Switch.IsOn);

    public void SetSwitchValue(bool value)
    {
        Switch.IsOn = value;
        // Needed although onValueChanged leads here too: with valueChanged false that listener is
        // not added, and the label would keep its old text.
        ShowValue();
    }

    public void SetGroup(ToggleGroup? group) => Switch.Group = group;

    public void SetValueChangedCallback(Action<bool>? callback)
    {
        if (callback is not null)
            Switch.Changed.Add(callback);
    }

    public void ToggleInteractable(bool intaractable) => Switch.Interactable = intaractable;

    public void Enable() => Switch.Enabled = Switch.Interactable = true;

    public void Disable() => Switch.Enabled = false;

    protected override void onSetup() => textComponent = ChildComponent<Label>(1);

    protected override void onSetupOnce()
    {
        if (valueChanged)
            SetValueChangedCallback(onValueChanged);
    }

    protected override void onInitialize() => ShowValue();

    protected virtual void onValueChanged(bool value) => SetSwitchValue(value);

    private void ShowValue() => SetText(Switch.IsOn ? textOn : textOFF);
}
