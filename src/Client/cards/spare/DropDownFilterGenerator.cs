using Engine;

namespace Game.CardFilter;

/// <summary>Holds the template of a drop-down.</summary>
public sealed class DropDownFilterGenerator : FilterGeneratorBase
{
    [Fill]
    public DropDownFilter DropDownFilterTemplate;

    /// <summary>Does nothing: whoever needs drop-downs copies the template.</summary>
    public void GenerateFilter()
    {
    }
}
