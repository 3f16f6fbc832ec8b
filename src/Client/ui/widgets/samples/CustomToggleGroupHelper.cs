using Brannock.UI;

namespace Brannock.CustomUI;

/// <summary>A sample of a toggle group.</summary>
public class CustomToggleGroupHelper : ToggleGroupBase
{
    protected override void onAwake()
    {
        if (Companion.Finds<CustomToggleGroup>(this, nameof(CustomToggleGroupHelper)))
            base.onAwake();
    }
}
