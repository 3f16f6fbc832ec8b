/*
 * Wraps an engine slider that is filled in beforehand or else looked up in onSetup; the other
 * methods use it without a check, so they need that setup first.
 */
using Engine;

namespace Brannock.UI;

/// <summary>The game's slider.</summary>
public class SliderBase : UIBase, IUIController
{
    [Fill]
    protected Slider? slider;

    [Fill]
    private bool valueChanged = true;

    public void SetValue(float value) => slider!.Value = value;

    public void SetValueChangedCallback(Action<float>? callback)
    {
        if (callback is not null)
            slider!.Changed.Add(callback);
    }

    public void ToggleInteractable(bool intaractable) => slider!.Interactable = intaractable;

    public void Enable() => slider!.Enabled = slider.Interactable = true;

    /// <summary>
    /// Leaves Interactable as it was, whereas Enable sets both.
    /// </summary>
    public void Disable() => slider!.Enabled = false;

    protected override void onSetup()
    {
        if (!slider.Exists())
            slider = GetComponent<Slider>();
    }

    protected override void onSetupOnce()
    {
        // With valueChanged false the slider does not call onValueChanged, while callbacks added
        // through SetValueChangedCallback still hear of changes.
        if (valueChanged)
            SetValueChangedCallback(onValueChanged);
    }

    protected virtual void onValueChanged(float value)
    {
    }

    /// <summary>Chooses how the slider shows that it is pressed or disabled.</summary>
    protected void SetTransition(ControlLook transition) => slider!.Look = transition;
}
