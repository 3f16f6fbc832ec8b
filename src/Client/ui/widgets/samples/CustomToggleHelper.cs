/*
 * Wakes the base toggle only if a CustomToggle is found, and lets a filled-in text replace the
 * label at setup.
 */
using Brannock.UI;
using Engine;

namespace Brannock.CustomUI;

/// <summary>A sample of a toggle that only logs its changes.</summary>
public class CustomToggleHelper : ToggleBase
{
    [Fill]
    private string? inputText;

    protected override void onAwake()
    {
        if (Companion.Finds<CustomToggle>(this, "CustomTogglerHelper"))
            base.onAwake();
    }

    protected override void onSetup()
    {
        base.onSetup();
        // Null or empty leaves the label's text alone; only otherwise must textComponent exist.
        if (!string.IsNullOrEmpty(inputText))
            textComponent!.Text = inputText;
    }

    protected override void onValueChanged(bool value)
    {
        // Without a base call, ToggleBase's own handling is skipped.
        Log.Info("[CustomToggleHelper]: onValueChanged");
        Log.Info($"{value}");
    }
}
