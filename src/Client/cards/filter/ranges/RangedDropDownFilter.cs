/*
 * Fills both drop-downs with the same numbers and, whenever the lower end changes, cuts the upper
 * list to start there.
 */
using Engine;

namespace Game.CardFilter;

/// <summary>The two ends of a range. The upper one never offers less than the lower one has.</summary>
public sealed class RangedDropDownFilter : Component
{
    [Fill]
    public DropDownFilter Min, Max;

    private List<string> dropDownOptions = [];

    public int MinLimit { get; private set; }

    public int MaxLimit { get; private set; }

    public void Initialize(RangeDropDownFilterData data)
    {
        (MinLimit, MaxLimit) = (data.Min, data.Max);
        // Bounds 0 to 999 by 10 give 100 steps, 0 to 990, and 999 is appended. For 1 to 9 by 1 the
        // appended 9 is a duplicate, which Distinct drops.
        var steps = Enumerable.Range(data.Min, (data.Max - data.Min + 1) / data.Steps).Select(step => step * data.Steps);
        dropDownOptions = [.. steps.Append(data.Max).Distinct().Select(number => $"{number}")];
        Min.SetOptions(dropDownOptions);
        Max.SetOptions(dropDownOptions);
        Reset();
        Min.OnValueChangeEvent += _ => controlMaxValue();
    }

    public void Reset()
    {
        Min.SetValueFirst();
        Max.SetValueLast();
    }

    private void controlMaxValue()
    {
        // Both lists end alike, so the distance from the end keeps the chosen number. With 1 to 9
        // and Max at 7 it is 3: Min at 4 leaves six options and index 3, again 7; Min at 8 leaves
        // two, and index 0 gives 8.
        var fromEnd = Max.Options.Count - Max.CurrentIndex;
        Max.SetOptions(dropDownOptions.Skip(Min.CurrentIndex));
        Max.SetValueByIndex(Math.Max(0, Max.Options.Count - fromEnd), true);
    }
}
