using Brannock.UI;

namespace Brannock.CustomUI;

/// <summary>A sample of a switch group.</summary>
public class CustomSwitchGroupHelper : SwitchGroupBase
{
    protected override void onAwake()
    {
        if (Companion.Finds<CustomSwitchGroup>(this, nameof(CustomSwitchGroupHelper)))
            base.onAwake();
    }
}
