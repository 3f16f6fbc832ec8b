namespace Engine;

/// <summary>From where a partly shown picture grows.</summary>
public enum FillDirection
{
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,

    /// <summary>Around the middle, from the top on.</summary>
    Clockwise,
    CounterClockwise,
}
