/*
 * Adds a callback for touched plates to the list's data.
 */
using Brannock.AdvScroll;

public sealed class PlateScrollData : AdvScrollData
{
    public Action<PlateData>? ButtonClickCallback { get; init; }
}
