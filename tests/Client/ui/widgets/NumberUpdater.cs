using Brannock.AdvScroll;

namespace Client.Tests;

/// <summary>Shows a number of a list, and remembers what it has heard.</summary>
public sealed class NumberUpdater : AdvScrollUpdaterBase
{
    public int Number { get; private set; }

    public int Updates { get; private set; }

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        Number = scrollData.GetData<int>(index);
        Updates++;
    }
}
