using Engine;

namespace Game.CardFilter;

/// <summary>Shows the ends of a range in the line of its group.</summary>
public sealed class RangedDropDownDisplayFilter : Component
{
    [Fill]
    public Label MinText, MaxText;

    public void Initialize(RangedDropDownFilter filter, RangeDropDownFilterData data)
    {
        MinText.Text = $"{data.Min}";
        MaxText.Text = $"{data.Max}";
        filter.Min.OnValueChangeEvent += caption => MinText.Text = caption;
        filter.Max.OnValueChangeEvent += caption => MaxText.Text = caption;
    }
}
