/*
 * Gives each cell of a row its own data index, counted on from the row's first: in a row that
 * begins at 8, the third cell gets 10.
 */
using System.Numerics;
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

/// <summary>A row of plates.</summary>
public sealed class PlateScrollElement : AdvScrollElement
{
    [Fill]
    private List<PlateItemUpdater> PlateItemUpdaters = [];

    public override void OnSetup(ScrollOption scrollOption, int elementIndex, int dataIndex, AdvScrollData? scrollData, Vector2? pos = null)
    {
        base.OnSetup(scrollOption, elementIndex, dataIndex, scrollData, pos);
        foreach (var (i, cell) in PlateItemUpdaters.Index())
            cell.OnSetup(dataIndex + i, scrollData, scrollOption);
    }
}
