namespace Engine;

/// <summary>A direction of a rectangle; the number is the index into a vector.</summary>
public enum Axis
{
    Horizontal,
    Vertical,
}
