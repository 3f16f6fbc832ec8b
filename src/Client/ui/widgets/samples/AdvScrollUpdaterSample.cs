using Engine;

namespace Brannock.AdvScroll;

/// <summary>A sample of an item: it shows a number.</summary>
public class AdvScrollUpdaterSample : AdvScrollUpdaterBase
{
    [Fill]
    private Label text;

    protected override void onUpdate(int index, AdvScrollData scrollData) => text.Text = $"{scrollData.GetData<int>(index)}";
}
