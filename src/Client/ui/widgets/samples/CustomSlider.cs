using Engine;

namespace Brannock.CustomUI;

/// <summary>A slider for <see cref="CustomSliderHelper"/>.</summary>
public class CustomSlider : Slider;
