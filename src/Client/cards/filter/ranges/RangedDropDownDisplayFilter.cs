/*
 * Writes the bounds as the starting texts, then copies each caption that a drop-down reports.
 * Initialize adds handlers, so it should run once.
 */
namespace Game.CardFilter;

/// <summary>Follows the two drop-downs of a range.</summary>
public sealed class RangedDropDownDisplayFilter : RangedDisplayFilter
{
    public void Initialize(RangedDropDownFilter filter, RangeDropDownFilterData data)
    {
        MinText.Text = $"{data.Min}";
        MaxText.Text = $"{data.Max}";
        filter.Min.OnValueChangeEvent += caption => MinText.Text = caption;
        filter.Max.OnValueChangeEvent += caption => MaxText.Text = caption;
    }
}
