using Brannock.UI;
using Engine;

namespace Brannock.CustomUI;

/// <summary>A sample of a switch that also logs its changes.</summary>
public class CustomSwitchHelper : SwitchBase
{
    protected override void onAwake()
    {
        if (Companion.Finds<CustomSwitch>(this, nameof(CustomSwitchHelper)))
            base.onAwake();
    }

    protected override void onValueChanged(bool value)
    {
        base.onValueChanged(value);
        Log.Info("[CustomSwitchHelper]: onValueChanged");
        Log.Info($"{value}");
    }
}
