using Brannock.UI;
using Engine;

namespace Brannock.CustomUI;

/// <summary>A sample of a slider that logs its values.</summary>
public class CustomSliderHelper : SliderBase
{
    protected override void onAwake()
    {
        if (Companion.Finds<CustomSlider>(this, nameof(CustomSliderHelper)))
            base.onAwake();
    }

    protected override void onValueChanged(float value)
    {
        Log.Info("[SliderHelper]: onValueChanged");
        Log.Info($"{value}");
    }
}
