namespace Engine;

/// <summary>Where a text stands in the height of its rectangle.</summary>
public enum VerticalAlignment
{
    Top,
    Middle,
    Bottom,
}
